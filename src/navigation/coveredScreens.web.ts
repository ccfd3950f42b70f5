const covered = new Set<HTMLElement>();
let openings = 0;

const isInCovered = (screen: HTMLElement) =>
  [...covered].some((other) => other !== screen && other.contains(screen));

/**
 * Takes what is covered out of sight, and so out of reach of keyboards and screen readers. Its layout is
 * kept for the way back. Until the screen over it has something to show, it stays.
 */
export const hideCovered = () => {
  if (openings > 0) return;
  for (const screen of covered) {
    // What lies in another covered screen comes back with it, in time to stay under the next one.
    if (!isInCovered(screen)) screen.style.setProperty('content-visibility', 'hidden');
  }
};

export const isAnyCovered = () => covered.size > 0;

/** Until the returned function is called, another screen covers this one. */
export const cover = (screen: HTMLElement) => {
  covered.add(screen);
  return () => {
    covered.delete(screen);
    screen.style.removeProperty('content-visibility');
  };
};

/** Until the returned function is called, a screen has been opened and shows nothing yet. */
export const beginOpening = () => {
  openings += 1;
  return () => {
    openings -= 1;
    hideCovered();
  };
};
