/**
 * Runs `work` with the next frame, so that React renders its result right after that frame. A timer could
 * fire before the frame, or much later.
 */
export const afterFrame = (work: () => void): (() => void) => {
  const frame = requestAnimationFrame(work);
  return () => cancelAnimationFrame(frame);
};
