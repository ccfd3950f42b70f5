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
 * A browser sends and reports in the time of the frame that answers a touch: whoever touches the screen is
 * answered first.
 */
export const yieldToPaint = (): Promise<void> | undefined =>
  isAnswering
    ? new Promise((resolve) => {
        setTimeout(resolve);
      })
    : undefined;
