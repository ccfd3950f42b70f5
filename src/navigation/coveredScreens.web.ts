const inFront = new Set<HTMLElement>();
const covered = new Set<HTMLElement>();
let openings = 0;

const show = ({ style }: HTMLElement, isSeen: boolean, isOpaque = isSeen) => {
  style.contentVisibility = isSeen ? '' : 'hidden';
  style.backgroundColor = isOpaque ? '' : 'transparent';
};

const update = () => {
  // While a screen has been opened and shows nothing yet, the last one stays to be seen through it.
  const last = openings > 0 ? [...covered].at(-1) : undefined;
  for (const screen of inFront) show(screen, true, !last || screen.contains(last));
  for (const screen of covered) {
    // What lies in another covered screen comes back with it.
    const isWithin = [...covered].some((other) => other !== screen && other.contains(screen));
    if (!isWithin) show(screen, Boolean(last && screen.contains(last)));
  }
};

export const isAnyCovered = () => covered.size > 0;
export const isCovered = (screen: HTMLElement) => covered.has(screen);

/**
 * Until the returned function is called, a screen is in front, or another one covers it. Then it keeps its
 * layout for the way back, but isn't painted, and neither keyboards nor screen readers reach it.
 */
export const place = (screen: HTMLElement, isInFront: boolean) => {
  const screens = isInFront ? inFront : covered;
  screens.add(screen);
  update();
  return () => {
    screens.delete(screen);
  };
};

/** Until the returned function is called, a screen has been opened and shows nothing yet. */
export const beginOpening = () => {
  openings += 1;
  update();
  return () => {
    openings -= 1;
    update();
  };
};
