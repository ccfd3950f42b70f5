import { toLanguage } from '../../../i18n/languages';
import { i18n } from '../../../i18n/localeSetup';
import { toFields } from '../../../telemetry/fields';
import type { AttemptedOrder } from '../../payments/paymentRoad';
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
    async mutate(mutation, variables) {
      wasSent = true;
      const { data, error } = await mutate(mutation, variables);
      // An order of which only a part can't be told is an order.
      const isOrder = Object.values(data ?? {}).some((answer) => toFields(answer).successResponse);
      if (error && !isOrder) throw error;
      return data;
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
