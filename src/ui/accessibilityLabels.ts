type ReturnProductLabel = {
  authorizationNumber?: string;
  brand: string;
  name: string;
  /** Missing for a one-size product. */
  size?: string;
  displayPrice?: string;
  fullPrice?: string;
  discount?: string;
};

/** The labels of tiles for screen readers. Each label joins the texts of its tile with commas. */
export const accessibilityLabels = {
  productGridItem: (title?: string, currentPrice?: string, regularPrice?: string): string =>
    [title ?? '', ...[currentPrice, regularPrice].filter(Boolean)].join(', '),

  /** For orders, pass `orderNumber`; for returns, `returnNumber` and `supportText`. */
  orderTile: (
    price: string,
    date: string | undefined,
    imageCount: number,
    orderNumber?: string | null,
    returnNumber?: string | null,
    supportText?: string,
  ): string => [orderNumber ?? returnNumber, date, price, imageCount, supportText].join(', '),

  returnProductTile: (product: ReturnProductLabel): string =>
    [
      product.authorizationNumber,
      product.brand,
      product.name,
      product.size,
      product.displayPrice,
      product.fullPrice,
      product.discount,
    ].join(', '),
};
