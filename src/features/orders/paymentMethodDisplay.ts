import type {
  OrderDetailFragment,
  PlaceOrderSuccessOrderFragment,
} from '../../data/commerce/generated';
import { ESvg } from '../../ui/icons/svgNames';
import { lastDigitsDisplay, mapCardTypeToIcon } from '../payments/paymentDisplay';
import { findWallet, methodKey } from '../payments/paymentMethodInfo';

type Maybe<Value> = Value | null | undefined;

/** How the payment method of a placed order is shown. */
export type PaymentMethodDisplay = { icon: ESvg; name: string };

function toDisplay(
  method: Maybe<string>,
  brand: Maybe<string>,
  digits: Maybe<string>,
): PaymentMethodDisplay {
  const wallet = findWallet(method);
  return wallet
    ? { icon: wallet.icon, name: wallet.nameOnOrder }
    : {
        icon: mapCardTypeToIcon[brand?.toLowerCase() || methodKey(method)] ?? ESvg.CARD,
        name: lastDigitsDisplay(digits),
      };
}

export const getOrderConfirmationPaymentMethod = ({
  method,
  card,
}: NonNullable<PlaceOrderSuccessOrderFragment['payment']>): PaymentMethodDisplay =>
  toDisplay(method, card?.brand, card?.numberFormatted);

/** The payment method of an order or a refund. */
export const getOrderDetailsPaymentMethod = ({
  methodName,
  network,
  lastFourDigits,
}: Pick<
  NonNullable<OrderDetailFragment['payment']>,
  'methodName' | 'network' | 'lastFourDigits'
>): PaymentMethodDisplay => toDisplay(methodName, network, lastFourDigits);
