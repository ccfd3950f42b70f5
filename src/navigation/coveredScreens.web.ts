const first = new Set<HTMLElement>();
const covered = new Set<HTMLElement>();
let openings = 0;

const show = ({ style }: HTMLElement, isSeen: boolean, isOpaque = isSeen) => {
  style.contentVisibility = isSeen ? '' : 'hidden';
  style.backgroundColor = isOpaque ? '' : 'transparent';
};

/** The previous screen, which stays visible while a newly opened one has nothing to show. */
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
  // Hides covered screens a little later, so that the new screen can call `keepPreviousScreenVisible` first.
  clearTimeout(hiding);
  hiding = setTimeout(hide);
};

export const isAnyCovered = () => covered.size > 0;
export const isCovered = (screen: HTMLElement) =>
  [...covered].some((other) => other.contains(screen));

/**
 * Registers a screen as open or covered, until the returned function is called. A covered screen keeps its
 * layout, but customers can't see or reach it.
 */
export const registerScreen = (screen: HTMLElement, isInFront: boolean) => {
  const screens = isInFront ? first : covered;
  screens.add(screen);
  update();
  return () => {
    screens.delete(screen);
  };
};

/**
 * Keeps the previous screen visible while a new one has nothing to show. Ends when the returned function is
 * called.
 */
export const keepPreviousScreenVisible = () => {
  openings += 1;
  update();
  return () => {
    openings -= 1;
    update();
  };
};
