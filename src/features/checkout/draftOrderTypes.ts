import type {
  DraftOrderAddress,
  DraftOrderResponseFragment,
  PlaceOrderSuccessOrderFragment,
} from '../../data/commerce/generated';

/** The order as the server has priced it, with the address and the promo code that the app has sent. */
export type DraftOrder = Omit<DraftOrderResponseFragment, 'coupon'> & {
  selectedShippingAddress: DraftOrderAddress;
  /** `code` is the promo code that the app has sent, whether it was applied or not. */
  coupon: (NonNullable<DraftOrderResponseFragment['coupon']> & { code?: string }) | null;
};
export type DraftOrderItem = NonNullable<DraftOrder['subOrders']>[number]['items'][number];
export type DeliveryOffer = NonNullable<DraftOrder['shipping']['offers']>[number];

/** The server's answer if the order exists. `order` is missing if the server can't return its details yet. */
export type SuccessResponse = {
  status: string | null;
  order?: PlaceOrderSuccessOrderFragment | null;
};

/** The server sends "to_be_calculated" until it knows the tax. */
export const isTaxKnown = (taxFormatted: string | null | undefined): boolean =>
  taxFormatted !== 'to_be_calculated';
