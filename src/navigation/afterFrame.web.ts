/**
 * Has React go on with this work right after the next frame. A timer would come behind everybody else's, or
 * even before the frame.
 */
export const afterFrame = (work: () => void): (() => void) => {
  const frame = requestAnimationFrame(work);
  return () => cancelAnimationFrame(frame);
};
