import type {
  DraftOrderAddress,
  DraftOrderResponseFragment,
  PlaceOrderSuccessOrderFragment,
} from '../../data/commerce/generated';

/** The shop's priced and shippable version of the order, with what was asked for it. */
export type DraftOrder = Omit<DraftOrderResponseFragment, 'coupon'> & {
  selectedShippingAddress: DraftOrderAddress;
  /** `code` is the one that was sent, applied or not. */
  coupon: (NonNullable<DraftOrderResponseFragment['coupon']> & { code?: string }) | null;
};
export type DraftOrderItem = NonNullable<DraftOrder['subOrders']>[number]['items'][number];
export type DeliveryOffer = NonNullable<DraftOrder['shipping']['offers']>[number];

/** The shop's answer that an order exists, also where it can't show the order. */
export type SuccessResponse = {
  status: string | null;
  order?: PlaceOrderSuccessOrderFragment | null;
};

/** The shop sends a text in place of a tax that it can't work out yet. */
export const isTaxKnown = (taxFormatted: string | null | undefined): boolean =>
  taxFormatted !== 'to_be_calculated';
