import { EImageVariant } from '../../../ui/images/imageVariants';

type Layout = { visibleItems: number; imageVariant: EImageVariant };

const mediumRow: Layout = {
  visibleItems: 3.5,
  imageVariant: EImageVariant.MEDIUM_PRODUCT_CARD,
};
const mediumSquareRow: Layout = {
  visibleItems: 3.5,
  imageVariant: EImageVariant.MEDIUM_SQUARE_PRODUCT_CARD,
};
const smallRows: Layout = { visibleItems: 5.5, imageVariant: EImageVariant.SMALL_PRODUCT_CARD };
const smallSquareRows: Layout = {
  visibleItems: 5.5,
  imageVariant: EImageVariant.SMALL_SQUARE_PRODUCT_CARD,
};

const layouts: ReadonlyMap<string, Layout> = new Map([
  ['HomeWidgetProductXL', mediumRow],
  ['HomeWidgetProductXLSquare', mediumSquareRow],
  ['HomeWidgetProductM', mediumRow],
  ['HomeWidgetProductMSquare', mediumSquareRow],
  ['HomeWidgetProductXSTwoRows', smallRows],
  ['HomeWidgetProductXSTwoRowsSquare', smallSquareRows],
  ['HomeWidgetProductXSThreeRows', smallRows],
  ['HomeWidgetProductXSThreeRowsSquare', smallSquareRows],
  ['HomeWidgetWishList', { visibleItems: 1.5, imageVariant: EImageVariant.WISHLIST_PRODUCT_CARD }],
]);

const layoutOf = (name: string | null | undefined) => layouts.get(name ?? '') ?? mediumRow;

/**
 * How many products of a row are visible at once, such as 3.5. The half product shows that there are more.
 */
export const getHomeWidgetProductVisibleItems = (layout: string | null | undefined): number =>
  layoutOf(layout).visibleItems;

export const getHomeWidgetProductImageVariant = (
  layout: string | null | undefined,
): EImageVariant => layoutOf(layout).imageVariant;
