import type { MessageKey } from '../../../i18n/messageKeys';
import { EReturnReason } from '../../orders/orderEnumerations';

const commonReasons = [
  EReturnReason.didNotLikeTheItem,
  EReturnReason.productLooksDifferentThenPicture,
  EReturnReason.itemReceivedDamaged,
  EReturnReason.wrongItemSent,
];

/** In the order in which they are offered. */
export const standardReasons: readonly EReturnReason[] = [EReturnReason.sizing, ...commonReasons];

export const detailedReasons: readonly EReturnReason[] = [
  EReturnReason.sizingTooLarge,
  EReturnReason.sizingTooSmall,
  EReturnReason.arrivedTooLate,
  EReturnReason.foundBetterPrice,
  EReturnReason.orderItemMultipleSizes,
  ...commonReasons,
];

export const reasonKeys: { readonly [Reason in EReturnReason]: MessageKey } = {
  [EReturnReason.sizing]: 'returnReason.sizing',
  [EReturnReason.sizingTooLarge]: 'returnReason.sizingTooLarge',
  [EReturnReason.sizingTooSmall]: 'returnReason.sizingTooSmall',
  [EReturnReason.arrivedTooLate]: 'returnReason.arrivedTooLate',
  [EReturnReason.foundBetterPrice]: 'returnReason.foundBetterPrice',
  [EReturnReason.orderItemMultipleSizes]: 'returnReason.orderItemMultipleSizes',
  [EReturnReason.didNotLikeTheItem]: 'returnReason.didNotLikeTheItem',
  [EReturnReason.productLooksDifferentThenPicture]: 'returnReason.productLooksDifferentThenPicture',
  [EReturnReason.itemReceivedDamaged]: 'returnReason.itemReceivedDamaged',
  [EReturnReason.wrongItemSent]: 'returnReason.wrongItemSent',
};
