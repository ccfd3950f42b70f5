import { openPhone } from './browser.mjs';
import { home } from './pages.mjs';

const patience = { timeout: 60_000 };
const swipes = 6;
const steps = 12;

/** Runs in the page: times each frame until it is told to stop. */
function timeFrames() {
  globalThis.frames = [];
  let last = performance.now();
  const next = (now) => {
    globalThis.frames.push(now - last);
    last = now;
    requestAnimationFrame(next);
  };
  requestAnimationFrame(next);
}

/** How evenly something on a product's page follows a finger, to and fro. */
export async function swipe(browser, address, { link, target, way }) {
  const { page, devtools, close } = await openPhone(browser);
  await page.goto(address);
  await page.waitForSelector(home.content, patience);
  await page.evaluate((url) => globalThis.korvel.link(url), link);
  await page.waitForSelector(`${target} img`, patience);
  await page.waitForTimeout(3000);
  const box = await page.locator(target).boundingBox();
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.evaluate(timeFrames);
  for (let round = 0; round < swipes; round += 1) {
    const direction = round < swipes / 2 ? -1 : 1;
    const touch = (type, share) =>
      devtools.send('Input.dispatchTouchEvent', {
        type,
        touchPoints:
          type === 'touchEnd'
            ? []
            : [{ x: x + direction * way.x * share, y: y + direction * way.y * share }],
      });
    await touch('touchStart', -0.5);
    for (let step = 1; step <= steps; step += 1) {
      await touch('touchMove', step / steps - 0.5);
      await page.waitForTimeout(16);
    }
    await touch('touchEnd');
    await page.waitForTimeout(400);
  }
  const frames = await page.evaluate(() => globalThis.frames);
  await close();
  return {
    ninetyFifth: frames.toSorted((a, b) => a - b)[Math.floor(frames.length * 0.95)],
    slowShare: frames.filter((time) => time > 50).length / frames.length,
  };
}
