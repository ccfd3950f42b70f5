import { expect, type Page } from '@playwright/test';

/**
 * The fields for a card's number and code. They are in a frame of the card host, inside the web page that the
 * app shows.
 */
export const cardFields = (page: Page) => page.frameLocator('iframe').frameLocator('#ccframe');

/**
 * Types the code of the saved card. Confirms with Enter, because after a tap, `isDoubleTap` could ignore the
 * next one.
 */
export async function verifyCard(page: Page) {
  const row = page.getByTestId('checkoutReverifyCVVOption');
  await row.click();
  await cardFields(page).getByLabel('CVV').fill('123');
  await page.getByRole('button', { name: 'Confirm' }).press('Enter');
  await expect(row).toContainText('•••');
}
