const PRODUCTS_PER_SCREEN = 12;
const ASPECT_RATIO = 1.45;
/** The padding before the first and after the last item, in items: it lets both scroll to the middle. */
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

/** Whether no more than half a screen of the list is left: it then counts as seen to its end. */
export const isNearEnd = ({ x, visibleWidth, contentWidth }: Scroll): boolean =>
  x + visibleWidth >= contentWidth - visibleWidth / 2;

/** How many products on each side preload their large picture: at most as many as fit on the screen. */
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

/** Puts the product that the page was opened for first. Without other products, there is no carousel. */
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
 * After a login, the shop may return other similar products. The shown one keeps its position, even if it
 * isn't among them.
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
