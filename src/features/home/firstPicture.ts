import { createListeners } from '../../base/listeners';

const { subscribe, notify } = createListeners();
let hasArrived = false;

/** Called by each product picture of the home page; the first one counts. */
export const reportPicture = (): void => {
  if (hasArrived) return;
  hasArrived = true;
  notify();
};

/** Whether the customer sees something yet: whatever can wait begins after that. */
export const firstPicture = {
  hasArrived: () => hasArrived,
  subscribe,
};
