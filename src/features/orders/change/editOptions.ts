import type { OrderDetailFragment } from '../../../data/commerce/generated';
import type { MessageKey } from '../../../i18n/messageKeys';
import { EEditOrderReason } from '../orderEnumerations';

export type EditOption = { label: string; value: string; disabled: boolean };

const usualOptions: readonly [reason: EEditOrderReason, label: MessageKey][] = [
  [EEditOrderReason.EDIT_SHIPPING_ADDRESS, 'editOrder.editShippingAddress'],
  [EEditOrderReason.CHANGE_DELIVERY_METHOD, 'editOrder.changeDeliveryMethod'],
  [EEditOrderReason.ADD_REMOVE_ITEMS, 'editOrder.addRemoveItems'],
  [EEditOrderReason.OTHER_INQUIRY, 'editOrder.otherInquiry'],
];

/** The changes that the shop offers for this order, or the usual ones if it names none. */
export function getEditOptions(
  offered: OrderDetailFragment['orderModificationOptions'] | undefined,
  t: (key: MessageKey) => string,
): EditOption[] {
  if (!offered?.length) {
    return usualOptions.map(([value, label]) => ({ value, label: t(label), disabled: false }));
  }
  return [...offered]
    .sort((one, other) => one.sequence - other.sequence)
    .map(({ id, name, active }) => ({
      label: name,
      value: String(id),
      disabled: active === false,
    }));
}
