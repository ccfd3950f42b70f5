import { toLanguage } from '../../../i18n/languages';
import { i18n } from '../../../i18n/localeSetup';
import type { AttemptedOrder } from '../../payments/paymentFlow';
import type { CheckoutState } from '../checkoutState';
import type { OrderHolder } from './createOrderHolder';
import { mutate } from './mutate';

/** What a way of paying sees of the order, and whether the shop has been asked for it. */
export function createAttemptedOrder(holder: OrderHolder, checkout: () => CheckoutState) {
  let wasSent = false;

  const attempted: AttemptedOrder = {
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
    notify: (toast) => holder.notify(toast),
    mutate(mutation, variables) {
      wasSent = true;
      return mutate(mutation, variables);
    },
  };

  return {
    attempted,
    beginSending() {
      wasSent = false;
    },
    mayHaveActed: () => wasSent,
  };
}
