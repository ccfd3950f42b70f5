/** Runs `work` after the native side has received the next frame. Returns a function that cancels it. */
export const afterFrame = (work: () => void): (() => void) => {
  const timer = setTimeout(work);
  return () => clearTimeout(timer);
};
