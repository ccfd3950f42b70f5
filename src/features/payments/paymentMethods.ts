import type { PaymentMethodFragment, SavedCardFragment } from '../../data/commerce/generated';

/** A way of paying that the shop offers for a country. */
export type PaymentMethod = PaymentMethodFragment;

export type SavedCard = SavedCardFragment & {
  /** It expires this month or next, or has expired. */
  isExpiring: boolean;
};
