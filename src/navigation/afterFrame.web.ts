/**
 * Runs `work` just before the next frame is painted, so that React renders the result right after that frame.
 * A timer could fire too early or much later.
 */
export const afterFrame = (work: () => void): (() => void) => {
  const frame = requestAnimationFrame(work);
  return () => cancelAnimationFrame(frame);
};
