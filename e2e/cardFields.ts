import type { Page } from '@playwright/test';

/** Where a card's number and code are typed: the host's frame, in the page that the app shows. */
export const cardFields = (page: Page) => page.frameLocator('iframe').frameLocator('#ccframe');
