/** The places where product images are shown. */
export enum EImageVariant {
  PRODUCT_DETAIL = 'productDetail',
  ROULETTE_CELL = 'rouletteCell',
  WISHLIST_PRODUCT_CARD = 'wishlistProductCard',
  SMALL_PRODUCT_CARD = 'smallProductCard',
  SMALL_SQUARE_PRODUCT_CARD = 'smallSquareProductCard',
  MEDIUM_PRODUCT_CARD = 'mediumProductCard',
  MEDIUM_PRODUCT_CARD_TWO_COLUMN_PLP = 'mediumProductCardTwoColumnPlp',
  MEDIUM_SQUARE_PRODUCT_CARD = 'mediumSquareProductCard',
  ORDER_HISTORY_PRODUCT_CARD = 'orderHistoryProductCard',
}

/** The sizes that are requested from the image server, in points. */
export const imageDimensions: Record<EImageVariant, { height: number; width: number }> = {
  [EImageVariant.PRODUCT_DETAIL]: { height: 960, width: 375 },
  [EImageVariant.ROULETTE_CELL]: { height: 51, width: 33 },
  [EImageVariant.WISHLIST_PRODUCT_CARD]: { height: 408, width: 276 },
  [EImageVariant.SMALL_PRODUCT_CARD]: { height: 95, width: 72 },
  [EImageVariant.SMALL_SQUARE_PRODUCT_CARD]: { height: 100, width: 100 },
  [EImageVariant.MEDIUM_PRODUCT_CARD]: { height: 200, width: 140 },
  [EImageVariant.MEDIUM_PRODUCT_CARD_TWO_COLUMN_PLP]: { height: 300, width: 210 },
  [EImageVariant.MEDIUM_SQUARE_PRODUCT_CARD]: { height: 150, width: 150 },
  [EImageVariant.ORDER_HISTORY_PRODUCT_CARD]: { height: 230, width: 150 },
};

/** Height divided by width of a portrait image on the screen. */
export const PORTRAIT_RATIO = 23 / 15;

/** Height divided by width on the screen. The requested image may have another ratio. */
export const imageRatios: Record<EImageVariant, number> = {
  [EImageVariant.PRODUCT_DETAIL]: PORTRAIT_RATIO,
  [EImageVariant.ROULETTE_CELL]: PORTRAIT_RATIO,
  [EImageVariant.WISHLIST_PRODUCT_CARD]: PORTRAIT_RATIO,
  [EImageVariant.SMALL_PRODUCT_CARD]: PORTRAIT_RATIO,
  [EImageVariant.SMALL_SQUARE_PRODUCT_CARD]: 1,
  [EImageVariant.MEDIUM_PRODUCT_CARD]: PORTRAIT_RATIO,
  [EImageVariant.MEDIUM_PRODUCT_CARD_TWO_COLUMN_PLP]: PORTRAIT_RATIO,
  [EImageVariant.MEDIUM_SQUARE_PRODUCT_CARD]: 1,
  [EImageVariant.ORDER_HISTORY_PRODUCT_CARD]: PORTRAIT_RATIO,
};
