/**
 * Lets React continue with `work` right after the next frame. A timer could run before that frame, or much
 * later, behind all other timers.
 */
export const afterFrame = (work: () => void): (() => void) => {
  const frame = requestAnimationFrame(work);
  return () => cancelAnimationFrame(frame);
};
