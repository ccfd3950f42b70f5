const listeners = new Set<() => void>();
let hasArrived = false;

/** Called by each product picture of the home page; the first one counts. */
export const reportPicture = (): void => {
  if (hasArrived) return;
  hasArrived = true;
  listeners.forEach((notify) => notify());
};

/** Whether the customer sees something yet: whatever can wait begins after that. */
export const firstPicture = {
  hasArrived: () => hasArrived,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
