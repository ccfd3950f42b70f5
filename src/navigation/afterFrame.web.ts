/** Runs `work` in the next frame. React renders the result right after that frame is painted. */
export const afterFrame = (work: () => void): (() => void) => {
  const frame = requestAnimationFrame(work);
  return () => cancelAnimationFrame(frame);
};
