import { EPaymentMethod } from '../../../base/enums';
import { parseFields } from '../../../base/logs/fields';
import type { OrderFormValues } from '../../checkout/orderFormValues';

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/** What pays, out of the sheet's answer. Its text appears in no error: it is as good as money. */
export function readApplePayAnswer(text: string, isOfStripe: boolean): OrderFormValues {
  const answer = parseFields(text);
  const paymentMethodId = textOf(answer.paymentMethodId);
  if (isOfStripe ? !paymentMethodId : Object.keys(answer).length === 0) {
    throw new Error('The payment sheet gave nothing to pay with');
  }
  return {
    paymentMethod: EPaymentMethod.APPLE_PAY,
    creditCardType: textOf(answer.paymentNetwork).toLowerCase(),
    // The second processor unseals the whole answer.
    token: isOfStripe ? JSON.stringify({ paymentMethodId }) : text,
  };
}
