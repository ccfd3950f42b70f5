const first = new Set<HTMLElement>();
const covered = new Set<HTMLElement>();
let openings = 0;

const show = ({ style }: HTMLElement, isSeen: boolean, isOpaque = isSeen) => {
  style.contentVisibility = isSeen ? '' : 'hidden';
  style.backgroundColor = isOpaque ? '' : 'transparent';
};

const update = () => {
  // While a screen has been opened and shows nothing yet, the last one stays to be seen through it.
  const last = openings > 0 ? [...covered].at(-1) : undefined;
  for (const screen of first) show(screen, true, !last || screen.contains(last));
  for (const screen of covered) show(screen, Boolean(last && screen.contains(last)));
};

export const isAnyCovered = () => covered.size > 0;
export const isCovered = (screen: HTMLElement) =>
  [...covered].some((other) => other.contains(screen));

/**
 * Until the returned function is called, a screen is the first of its stack or tabs, or another one covers
 * it. Then it keeps its layout for the way back, but isn't painted, and neither keyboards nor screen readers
 * reach it. What lies within goes and comes with it.
 */
export const place = (screen: HTMLElement, isFirst: boolean) => {
  const screens = isFirst ? first : covered;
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
