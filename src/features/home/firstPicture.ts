const listeners = new Set<() => void>();
let hasArrived = false;

/** Called by each product picture of the home page; the first one counts. */
export const reportPicture = (): void => {
  if (hasArrived) return;
  hasArrived = true;
  listeners.forEach((notify) => notify());
};

/** What can wait until the customer sees something asks here whether that is so. */
export const firstPicture = {
  hasArrived: () => hasArrived,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
