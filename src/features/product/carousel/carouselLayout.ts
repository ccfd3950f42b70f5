const PRODUCTS_PER_SCREEN = 12;
const ASPECT_RATIO = 1.45;
/** Items that would fit into the room before the first and after the last one: both can stand in the middle. */
const PADDING_ITEMS = 5.5;

export type CarouselLayout = { width: number; height: number; padding: number };

export const getCarouselLayout = (windowWidth: number): CarouselLayout => {
  const width = windowWidth / PRODUCTS_PER_SCREEN;
  return { width, height: width * ASPECT_RATIO, padding: width * PADDING_ITEMS };
};

/** Which item stands in the middle of the screen. */
export const getIndexAt = (scrollX: number, itemWidth: number): number => {
  'worklet';
  return Math.floor(scrollX / itemWidth + 0.5);
};

type Scroll = { x: number; visibleWidth: number; contentWidth: number };

/** Half a screen before its end, the whole list has been seen. */
export const isNearEnd = ({ x, visibleWidth, contentWidth }: Scroll): boolean =>
  x + visibleWidth >= contentWidth - visibleWidth / 2;

/** How many products on each side may have their large pictures early: never more than a screen shows. */
export const toPreloadDistance = (asked: number): number =>
  Math.min(Math.max(Math.trunc(asked) || 0, 0), PRODUCTS_PER_SCREEN);

/** The products whose large pictures are wanted next; those that were asked for before are left out. */
export const getNextToPreload = (
  count: number,
  centre: number,
  distance: number,
  preloaded: ReadonlySet<number>,
): number[] =>
  Array.from({ length: distance * 2 + 1 }, (_, place) => centre - distance + place).filter(
    (index) => index >= 0 && index < count && !preloaded.has(index),
  );

/** The product that the page was opened for comes first; without others there is nothing to go through. */
export const startWith = <Product extends { id: number }>(
  opened: Product | undefined,
  products: readonly Product[],
): readonly Product[] => {
  const others = products.filter(({ id }) => id !== opened?.id);
  if (others.length === 0) return [];
  return opened ? [opened, ...others] : products;
};

/** The product on show, and where it stands. */
export type CurrentProduct<Product> = { id: string; index: number; product?: Product };

/**
 * Whoever logs in may be offered other products: the one on show stays where it stands, also when it isn't
 * among them.
 */
export const keepCurrentProduct = <Product extends { id: number }>(
  products: readonly Product[],
  { id, index, product }: CurrentProduct<Product>,
): readonly Product[] => {
  const isOnShow = (one: Product) => String(one.id) === id;
  const onShow = products.find(isOnShow) ?? product;
  if (!onShow || products.length === 0) return products;
  const others = products.filter((one) => !isOnShow(one));
  return [...others.slice(0, index), onShow, ...others.slice(index)];
};
