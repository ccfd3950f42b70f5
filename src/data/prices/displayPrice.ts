/** A price as a customer sees it. */
export type DisplayPrice = {
  /** Empty if the server sends no currency. */
  currencyCode: string;
  /** What the customer pays now. */
  currentPrice: string;
  currentPriceValue: number;
  /** The old price, shown crossed out. Set only if the current price is reduced. */
  regularPrice?: string;
  regularPriceValue?: number;
  /** Set only if it should be shown. 0 means less than half a percent. */
  discountPercentage?: number;
  /** Whether the reduction comes from a private sale. */
  isPrivateSale: boolean;
};
