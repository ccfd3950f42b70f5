let isAnswering = false;

const awaitFrame = () => {
  isAnswering = true;
  requestAnimationFrame(() => {
    isAnswering = false;
  });
};
for (const type of ['click', 'keydown']) {
  window.addEventListener(type, awaitFrame, { capture: true });
}

/**
 * After a click or key press, requests and analytics wait for the next task, so that the browser can paint
 * first.
 */
export const yieldToPaint = (): Promise<void> | undefined =>
  isAnswering
    ? new Promise((resolve) => {
        setTimeout(resolve);
      })
    : undefined;
