const first = new Set<HTMLElement>();
const covered = new Set<HTMLElement>();
let openings = 0;

const show = ({ style }: HTMLElement, isSeen: boolean, isOpaque = isSeen) => {
  style.contentVisibility = isSeen ? '' : 'hidden';
  style.backgroundColor = isOpaque ? '' : 'transparent';
};

/** While a screen has been opened and shows nothing yet, the last one stays to be seen through it. */
const findLast = () => (openings > 0 ? [...covered].at(-1) : undefined);

const hide = () => {
  const last = findLast();
  for (const screen of covered) show(screen, Boolean(last && screen.contains(last)));
};

let hiding: ReturnType<typeof setTimeout> | undefined;

const update = () => {
  const last = findLast();
  for (const screen of first) show(screen, true, !last || screen.contains(last));
  for (const screen of covered) if (last && screen.contains(last)) show(screen, true);
  // The frame that answers the touch comes first, and the last screen may still be wanted.
  clearTimeout(hiding);
  hiding = setTimeout(hide);
};

export const isAnyCovered = () => covered.size > 0;
export const isCovered = (screen: HTMLElement) =>
  [...covered].some((other) => other.contains(screen));

/**
 * Until the returned function is called, a screen is the first of its stack or tabs, or another one covers
 * it. Then it keeps its layout for the way back, but isn't painted, and neither keyboards nor screen readers
 * reach it. What lies within goes and comes with it.
 */
export const registerScreen = (screen: HTMLElement, isFirst: boolean) => {
  const screens = isFirst ? first : covered;
  screens.add(screen);
  update();
  return () => {
    screens.delete(screen);
  };
};

/** Until the returned function is called, a screen has been opened and shows nothing yet. */
export const keepPreviousScreenVisible = () => {
  openings += 1;
  update();
  return () => {
    openings -= 1;
    update();
  };
};
