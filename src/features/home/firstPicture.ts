import { createListeners } from '../../base/listeners';

const { subscribe, notify } = createListeners();
let hasArrived = false;

/** Called by each product picture of the home page. Only the first call counts. */
export const reportPicture = (): void => {
  if (hasArrived) return;
  hasArrived = true;
  notify();
};

/** Whether the home page has shown its first picture. Less urgent work waits for it. */
export const firstPicture = {
  hasArrived: () => hasArrived,
  subscribe,
};
