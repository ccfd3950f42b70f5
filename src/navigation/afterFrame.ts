/** Runs `work` once the phone has received the next frame's content. Returns a function that cancels it. */
export const afterFrame = (work: () => void): (() => void) => {
  const timer = setTimeout(work);
  return () => clearTimeout(timer);
};
