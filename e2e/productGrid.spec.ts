/*
 * Tests two component demos in a real browser. The first test scrolls the product grid from inside
 * the page and checks the cells after each animation frame, so a wrong picture that shows only
 * briefly is still caught. The second takes over the page's clock and reads the opacity of a
 * fading copy at chosen moments, with and without reduced motion.
 */
import { expect } from '@playwright/test';

import { test } from './phone';

test('every product keeps its own picture while 500 of them fly past', async ({ page }) => {
  await page.goto('/@components#productGrid');
  const tile = page.getByTestId('productGridItem_0');
  await expect(tile.locator('img')).toBeVisible();

  const { passed, faults } = await tile.evaluate(async (first) => {
    let list: Element = first;
    // Climbs to the nearest ancestor whose content is over 10 pixels taller than its box, which is
    // the element that scrolls.
    while (list.parentElement && list.scrollHeight <= list.clientHeight + 10) {
      list = list.parentElement;
    }
    const passed = new Set<number>();
    const faults = new Set<string>();
    // Keyed by element rather than position, so a reused `img` is noticed when its address
    // changes.
    const shown = new Map<HTMLImageElement, string>();
    // 250 frames of 160 pixels go down at most 40,000, and 50 frames of 800 cover the same way
    // back.
    for (let frame = 0; frame < 300; frame += 1) {
      // To the end, and quicker than anything loads back to the top.
      list.scrollTop += frame < 250 ? 160 : -800;
      await new Promise(requestAnimationFrame);
      for (const cell of document.querySelectorAll('[data-testid^="productGridItem_"]')) {
        // `productGridItem_3` gives 3, and its address must contain `/100122/`, because 100101 + 3
        // * 7 = 100122.
        const position = Number(cell.getAttribute('data-testid')?.split('_')[1]);
        const picture = cell.querySelector('img');
        passed.add(position);
        if (!picture) continue;
        const before = shown.get(picture) ?? picture.src;
        shown.set(picture, picture.src);
        // An element that gets another address shows the old picture until the new one is there.
        if (before !== picture.src || !picture.src.includes(`/${100_101 + position * 7}/`)) {
          faults.add(`${position}: ${before}, ${picture.src}`);
        }
      }
    }
    return { passed: passed.size, faults: [...faults] };
  });
  expect(faults).toEqual([]);
  expect(passed).toBe(500);

  const size = await tile
    .locator('img')
    .evaluate((picture: HTMLImageElement) => [picture.naturalWidth, picture.naturalHeight]);
  expect(size).toEqual([280, 400]);
});

test('blocks fade into cards, and change at once under reduced motion', async ({ page }) => {
  // The page's time stands still but for the steps below, however slow the machine is.
  await page.clock.install();
  const opacityAfter = async (milliseconds: number) => {
    await page.clock.runFor(milliseconds);
    const copy = page.getByTestId('widget').locator('[aria-hidden="true"][style*="opacity"]');
    return Number(await copy.first().evaluate((element) => getComputedStyle(element).opacity));
  };
  const load = async () => {
    const button = page.getByRole('button', { name: 'Loaded' });
    await expect(button).toBeVisible();
    // The clock runs until here and can only be paused at a later time, hence the five seconds.
    await page.clock.pauseAt(await page.evaluate(() => Date.now() + 5000));
    await button.tap();
  };

  await page.goto('/@components#cards');
  await load();
  const early = await opacityAfter(100);
  expect(early).toBeLessThan(1);
  expect(early).toBeGreaterThan(0);
  expect(await opacityAfter(2000)).toBe(0);

  await page.emulateMedia({ reducedMotion: 'reduce' });
  // The clock is still paused from the first half, and the reloaded page needs running timers to
  // start.
  await page.clock.resume();
  await page.reload();
  await load();
  expect(await opacityAfter(100)).toBe(0);
});
