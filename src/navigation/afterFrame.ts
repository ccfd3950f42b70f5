/** Does the work once the phone has what the next frame shows, and returns how to prevent that. */
export const afterFrame = (work: () => void): (() => void) => {
  const timer = setTimeout(work);
  return () => clearTimeout(timer);
};
