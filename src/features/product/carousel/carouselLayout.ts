const PRODUCTS_PER_SCREEN = 12;
const ASPECT_RATIO = 1.45;
/** The padding at both ends, in items. It lets the first and the last item scroll to the middle. */
const PADDING_ITEMS = 5.5;

export type CarouselLayout = { width: number; height: number; padding: number };

export const getCarouselLayout = (windowWidth: number): CarouselLayout => {
  const width = windowWidth / PRODUCTS_PER_SCREEN;
  return { width, height: width * ASPECT_RATIO, padding: width * PADDING_ITEMS };
};

/** The index of the item in the middle of the screen. */
export const getIndexAt = (scrollX: number, itemWidth: number): number => {
  'worklet';
  return Math.floor(scrollX / itemWidth + 0.5);
};

type Scroll = { x: number; visibleWidth: number; contentWidth: number };

/**
 * Whether the customer has scrolled to the last item. After it, there is only padding, almost half a screen
 * wide.
 */
export const isNearEnd = ({ x, visibleWidth, contentWidth }: Scroll): boolean =>
  x + visibleWidth >= contentWidth - visibleWidth / 2;

/** Limits how many products on each side preload their large picture: never more than fit on the screen. */
export const toPreloadDistance = (asked: number): number =>
  Math.min(Math.max(Math.trunc(asked) || 0, 0), PRODUCTS_PER_SCREEN);

/** The indices of the products whose large picture should be loaded next, without those in `preloaded`. */
export const getNextToPreload = (
  count: number,
  centre: number,
  distance: number,
  preloaded: ReadonlySet<number>,
): number[] =>
  Array.from({ length: distance * 2 + 1 }, (_, place) => centre - distance + place).filter(
    (index) => index >= 0 && index < count && !preloaded.has(index),
  );

/**
 * The carousel's products: first the one that the page was opened for, then the others. Empty if there are no
 * others.
 */
export const startWith = <Product extends { id: number }>(
  opened: Product | undefined,
  products: readonly Product[],
): readonly Product[] => {
  const others = products.filter(({ id }) => id !== opened?.id);
  if (others.length === 0) return [];
  return opened ? [opened, ...others] : products;
};

/** The shown product and its position in the carousel. */
export type CurrentProduct<Product> = { id: string; index: number; product?: Product };

/**
 * Keeps the shown product at its position when the list changes, even if the new list lacks it. After a
 * login, for example, the shop may return other similar products.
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
