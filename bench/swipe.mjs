import { openPhone } from './browser.mjs';
import { describeFrames } from './describeFrames.mjs';
import { home, product } from './pages.mjs';

const swipes = 4;
const steps = 12;

/** Runs in the page: times each frame until the benchmark reads the times. */
function timeFrames() {
  const frames = [];
  let last = performance.now();
  let request = requestAnimationFrame(function next(now) {
    frames.push(now - last);
    last = now;
    request = requestAnimationFrame(next);
  });
  globalThis.stopTiming = () => {
    cancelAnimationFrame(request);
    return frames;
  };
}

/**
 * Swipes parts of a product page back and forth. Returns the 95th percentile of the frame times for each
 * part.
 */
export async function swipe(browser, address) {
  const { page, devtools, close } = await openPhone(browser);
  await page.goto(address);
  await page.waitForSelector(home.content);
  await page.evaluate((url) => globalThis.korvel.link(url), product.link);
  for (const { target } of product.parts) await page.waitForSelector(`${target} img`);
  await page.waitForTimeout(2000);
  const slowest = {};
  for (const { name, target, ...way } of product.parts) {
    const box = await page.locator(target).boundingBox();
    const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
    await page.evaluate(timeFrames);
    for (let round = 0; round < swipes; round += 1) {
      const direction = round < swipes / 2 ? -1 : 1;
      const touch = (type, share) => {
        const point = { x: x + direction * way.x * share, y: y + direction * way.y * share };
        return devtools.send('Input.dispatchTouchEvent', { type, touchPoints: [point] });
      };
      await touch('touchStart', -0.5);
      for (let step = 1; step <= steps; step += 1) {
        await touch('touchMove', step / steps - 0.5);
        await page.waitForTimeout(16);
      }
      await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
      await page.waitForTimeout(400);
    }
    const frames = await page.evaluate(() => globalThis.stopTiming());
    slowest[name] = describeFrames(frames).ninetyFifth;
  }
  await close();
  return slowest;
}
