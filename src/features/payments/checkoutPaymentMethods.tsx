import { useEffect, type ComponentType } from 'react';

import { EPaymentMethod } from '../../base/enums';
import { ELogsPhase } from '../../base/logs/logNames';
import { logDDError } from '../../base/logs/logs';
import { useTranslation } from '../../i18n/useTranslation';
import { Button } from '../../ui/Button';
import { useCheckout } from '../checkout/checkout';
import {
  CheckoutPlaceOrderButton,
  type PlaceOrderButtonProps,
} from '../checkout/CheckoutPlaceOrderButton';
import { alipayPageFlow } from './flows/alipayPage';
import { alipayProviderFlow } from './flows/alipayProvider';
import { createApplePayFlow } from './flows/applePay';
import { cardFlow } from './flows/card';
import { klarnaFlow } from './flows/klarna';
import { paypalFlow } from './flows/paypal';
import { KlarnaLine } from './klarna/KlarnaLine';
import type { PaymentFlow } from './paymentFlow';

/**
 * All payment flows. Each press creates a new flow, because some flows remember data between their steps. If
 * you add a flow, add a row to `unknownOutcomes.test.ts`, too.
 */
export const paymentFlows = {
  card: () => cardFlow,
  paypal: () => paypalFlow,
  applePay: createApplePayFlow,
  klarna: () => klarnaFlow,
  alipayProvider: () => alipayProviderFlow,
  alipayPage: () => alipayPageFlow,
} satisfies Record<string, () => PaymentFlow>;

export type PaymentFlowName = keyof typeof paymentFlows;

type PaymentViews = {
  /** The flow that the pay button starts. If it depends on the tokenizer, there is one flow for each. */
  flow: PaymentFlowName | { readonly [tokenizer: string]: PaymentFlowName | undefined };
  /** Rendered under the method's name in the list of payment methods. */
  RowExtra?: ComponentType;
};

/** For each payment method, the data that only the checkout needs. The rest is in `paymentMethodInfo`. */
export const checkoutPaymentMethods: { readonly [method: string]: PaymentViews | undefined } = {
  [EPaymentMethod.CREDIT_CARD]: { flow: 'card' },
  [EPaymentMethod.PAYPAL]: { flow: 'paypal' },
  [EPaymentMethod.ALIPAY]: { flow: { stripe: 'alipayProvider', worldpay: 'alipayPage' } },
  [EPaymentMethod.APPLE_PAY]: { flow: 'applePay' },
  [EPaymentMethod.KLARNA]: { flow: 'klarna', RowExtra: KlarnaLine },
} satisfies Record<EPaymentMethod, PaymentViews>;

/** A disabled pay button, shown if the app has no flow for the tokenizer. */
function UnknownTokenizer({ tokenizer }: { tokenizer: string | undefined }) {
  const { t } = useTranslation();
  useEffect(() => {
    const phase = ELogsPhase.CHECKOUT;
    logDDError('Alipay tokenizer unhandled', { phase, extra: { tokenizer } });
  }, [tokenizer]);
  return <Button disabled title={t('error.internalError')} />;
}

/** Places the order with the selected payment method, or by card if none is selected. */
export function PayButton(props: PlaceOrderButtonProps) {
  const { values, selectedPaymentMethod, placeOrder } = useCheckout();
  const type = values.paymentMethod || EPaymentMethod.CREDIT_CARD;
  const tokenizer = selectedPaymentMethod?.tokenizer?.name;
  const { flow } = checkoutPaymentMethods[type] ?? {};
  if (!flow) return null;
  const name = typeof flow === 'string' ? flow : flow[tokenizer ?? ''];
  return name ? (
    <CheckoutPlaceOrderButton
      {...props}
      type={type}
      onPress={() => void placeOrder(paymentFlows[name]())}
    />
  ) : (
    <UnknownTokenizer tokenizer={tokenizer} />
  );
}
