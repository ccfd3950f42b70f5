import { openPhone, readMemory } from './browser.mjs';
import { describeFrames } from './describeFrames.mjs';
import { home } from './pages.mjs';

/** Runs in the page: scrolls at the speed of a quick thumb, and times each frame. */
async function pullToTile({ first, last }) {
  const pixelsPerMillisecond = 3;
  const longest = 60_000;
  let list = document.querySelector(first);
  while (
    list.scrollHeight <= list.clientHeight + 10 ||
    getComputedStyle(list).overflowY === 'visible'
  )
    list = list.parentElement;
  const frames = [];
  const begin = await new Promise(requestAnimationFrame);
  let now = begin;
  while (!document.querySelector(last) && now - begin < longest) {
    const next = await new Promise(requestAnimationFrame);
    frames.push(next - now);
    list.scrollTop += (next - now) * pixelsPerMillisecond;
    now = next;
  }
  return { frames, isAtEnd: document.querySelector(last) !== null };
}

/** Measures how smoothly a long list scrolls, and how much memory it needs. */
export async function scroll(browser, address, { link, first, last }) {
  const { page, devtools, close } = await openPhone(browser);
  await page.goto(address);
  await page.waitForSelector(home.content);
  await page.evaluate((url) => globalThis.korvel.link(url), link);
  await page.waitForSelector(`${first} img`);
  await page.waitForTimeout(2000);
  const memoryBefore = await readMemory(devtools);
  const { frames, isAtEnd } = await page.evaluate(pullToTile, { first, last });
  if (!isAtEnd) throw new Error(`${link} never showed ${last}`);
  await page.waitForTimeout(1000);
  const memoryAfter = await readMemory(devtools);
  await close();
  return { ...describeFrames(frames), memoryBefore, memoryAfter };
}
