import { expect, type Page } from '@playwright/test';

/** Where a card's number and code are typed: the host's frame, in the page that the app shows. */
export const cardFields = (page: Page) => page.frameLocator('iframe').frameLocator('#ccframe');

/**
 * Gives the code of the saved card that pays. By key: the button that orders stands where "Confirm" was, and
 * a quick tap there would count as the rest of a double tap.
 */
export async function verifyCard(page: Page) {
  const row = page.getByTestId('checkoutReverifyCVVOption');
  await row.click();
  await cardFields(page).getByLabel('CVV').fill('123');
  await page.getByRole('button', { name: 'Confirm' }).press('Enter');
  await expect(row).toContainText('•••');
}
