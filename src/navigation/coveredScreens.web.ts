const covered = new Set<HTMLElement>();
let openings = 0;

const isInCovered = (screen: HTMLElement) =>
  [...covered].some((other) => other !== screen && other.contains(screen));

/** Takes what is covered out of sight. Until the screen over it has something to show, it stays. */
export const hideCovered = () => {
  if (openings > 0) return;
  for (const screen of covered) {
    // What lies in another covered screen comes back with it, in time to stay under the next one.
    if (!isInCovered(screen)) screen.style.opacity = '0';
  }
};

export const isAnyCovered = () => covered.size > 0;

/** The browser goes through all that a screen holds for it, which the frame that answers a touch can't wait for. */
const updateReach = (screen: HTMLElement) =>
  requestAnimationFrame(() => setTimeout(() => (screen.inert = covered.has(screen))));

/**
 * Until the returned function is called, another screen covers this one, and neither keyboards nor screen
 * readers reach it. It stays laid out and drawn for the way back, which is answered at once.
 */
export const cover = (screen: HTMLElement) => {
  covered.add(screen);
  updateReach(screen);
  return () => {
    covered.delete(screen);
    updateReach(screen);
    screen.style.opacity = '';
  };
};

/** The screen that lay over this one may have made room for another, which would leave a white page. */
const showLastCovered = () => {
  const last = [...covered].at(-1);
  for (const screen of covered) {
    if (last && screen.contains(last)) screen.style.opacity = '';
  }
};

/** Until the returned function is called, a screen has been opened and shows nothing yet. */
export const beginOpening = () => {
  openings += 1;
  showLastCovered();
  return () => {
    openings -= 1;
    hideCovered();
  };
};
