import { createListeners } from '../../base/listeners';

const { subscribe, notify } = createListeners();
let hasArrived = false;

/** Told by each product picture of the home page; the first one counts. */
export const reportPicture = (): void => {
  if (hasArrived) return;
  hasArrived = true;
  notify();
};

/** What can wait until the customer sees something asks here whether that is so. */
export const firstPicture = {
  hasArrived: () => hasArrived,
  subscribe,
};
