import { createListeners } from '../../base/listeners';

const { subscribe, notify } = createListeners();
let hasArrived = false;

/** Called by each product picture of the home page and the wishlist. Only the first call counts. */
export const reportPicture = (): void => {
  if (hasArrived) return;
  hasArrived = true;
  notify();
};

/** Whether a first product picture has loaded or failed. Less urgent work waits for it. */
export const firstPicture = {
  hasArrived: () => hasArrived,
  subscribe,
};
