import { useEffect, type ComponentType } from 'react';

import { EPaymentMethod } from '../../base/enums';
import { ELogsPhase } from '../../base/logs/logNames';
import { logDDError } from '../../base/logs/logs';
import { useTranslation } from '../../i18n/useTranslation';
import { Button } from '../../ui/Button';
import {
  CheckoutPlaceOrderButton,
  type PlaceOrderButtonProps,
} from '../checkout/CheckoutPlaceOrderButton';
import { useCheckout } from '../checkout/checkout';
import { alipayPageFlow } from './flows/alipayPage';
import { alipayProviderFlow } from './flows/alipayProvider';
import { createApplePayFlow } from './flows/applePay';
import { cardFlow } from './flows/card';
import { klarnaFlow } from './flows/klarna';
import { paypalFlow } from './flows/paypal';
import { KlarnaLine } from './klarna/KlarnaLine';
import type { PaymentFlow } from './paymentFlow';

/**
 * Every payment flow, made for each press: some remember what happens between their steps. A new one needs a
 * row in `unknownOutcomes.test.ts`.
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
  /** What the pay button starts; by the method's tokenizer where that decides. */
  flow: PaymentFlowName | { readonly [tokenizer: string]: PaymentFlowName | undefined };
  /** Stands under the name in the list of methods. */
  RowExtra?: ComponentType;
};

/** What only the checkout needs of each way of paying; `paymentMethodInfo` holds the rest. */
export const checkoutPaymentMethods: { readonly [method: string]: PaymentViews | undefined } = {
  [EPaymentMethod.CREDIT_CARD]: { flow: 'card' },
  [EPaymentMethod.PAYPAL]: { flow: 'paypal' },
  [EPaymentMethod.ALIPAY]: { flow: { stripe: 'alipayProvider', worldpay: 'alipayPage' } },
  [EPaymentMethod.APPLE_PAY]: { flow: 'applePay' },
  [EPaymentMethod.KLARNA]: { flow: 'klarna', RowExtra: KlarnaLine },
} satisfies Record<EPaymentMethod, PaymentViews>;

/** Nobody can be charged through a tokenizer that the app doesn't know. */
function UnknownTokenizer({ tokenizer }: { tokenizer: string | undefined }) {
  const { t } = useTranslation();
  useEffect(() => {
    const phase = ELogsPhase.CHECKOUT;
    logDDError('Alipay tokenizer unhandled', { phase, extra: { tokenizer } });
  }, [tokenizer]);
  return <Button disabled title={t('error.internalError')} />;
}

/** Orders by the chosen way of paying; by card while there is none. */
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
