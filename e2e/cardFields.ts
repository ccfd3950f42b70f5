import { expect, type Page } from '@playwright/test';

/** The fields for a card's number and code: a frame of the card host, within the page that the app shows. */
export const cardFields = (page: Page) => page.frameLocator('iframe').frameLocator('#ccframe');

/**
 * Types the code of the saved card. By keyboard: the pay button is at the place where "Confirm" was, and
 * `isDoubleTap` would ignore a quick tap there.
 */
export async function verifyCard(page: Page) {
  const row = page.getByTestId('checkoutReverifyCVVOption');
  await row.click();
  await cardFields(page).getByLabel('CVV').fill('123');
  await page.getByRole('button', { name: 'Confirm' }).press('Enter');
  await expect(row).toContainText('•••');
}
