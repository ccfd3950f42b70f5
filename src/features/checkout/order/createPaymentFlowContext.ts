import { toLanguage } from '../../../i18n/languages';
import { i18n } from '../../../i18n/localeSetup';
import type { PaymentFlowContext } from '../../payments/paymentFlow';
import type { ScreenCheckout } from '../checkoutState';
import type { OrderHolder } from './createOrderHolder';

/** The part of the order that payment flows may use. */
export const createPaymentFlowContext = (
  holder: OrderHolder,
  checkout: () => ScreenCheckout,
  isSameCustomer: () => boolean,
): PaymentFlowContext => ({
  get values() {
    return holder.order().values;
  },
  get checkout() {
    return checkout();
  },
  get flags() {
    return holder.services().flags;
  },
  get languageCode() {
    return toLanguage(i18n.language);
  },
  get customerEmail() {
    return holder.services().customerEmail;
  },
  notify(toast) {
    if (isSameCustomer()) holder.notify(toast);
  },
  setSheetOpen(isOpen) {
    if (isSameCustomer()) holder.setProgress({ loadingPlaceOrder: !isOpen });
  },
});
