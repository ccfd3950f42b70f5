import { useEffect, type ComponentType } from 'react';

import { EPaymentMethod } from '../../base/enums';
import { ELogsPhase } from '../../base/logs/logNames';
import { logDDError } from '../../base/logs/logs';
import { useTranslation } from '../../i18n/useTranslation';
import { cardPayments } from '../../platform/cardPayments';
import { openUrl } from '../../platform/openUrl';
import { isPaymentReturn, paymentReturns } from '../../platform/paymentReturns';
import { Button } from '../../ui/Button';
import {
  CheckoutPlaceOrderButton,
  type PlaceOrderButtonProps,
} from '../checkout/CheckoutPlaceOrderButton';
import { useCheckout } from '../checkout/draftOrder';
import { alipayPageFlow } from './flows/alipayPage';
import { alipayProviderFlow } from './flows/alipayProvider';
import { createApplePayFlow } from './flows/applePay';
import { cardFlow } from './flows/card';
import { klarnaFlow } from './flows/klarna';
import { paypalFlow } from './flows/paypal';
import { KlarnaLine } from './klarna/KlarnaLine';

/**
 * Hands the links that bring a customer back from paying to the provider, while its button is shown. On iOS
 * nothing else closes the page of a bank that has checked a card.
 */
export const usePaymentReturns = () =>
  useEffect(() => {
    const complete = (link: string | null) => {
      // A payment that the provider has forgotten stays unpaid.
      if (link && isPaymentReturn(link)) cardPayments.completeReturn(link).catch(() => {});
    };
    openUrl.initialLink().then(complete, () => {});
    return paymentReturns.read(complete);
  }, []);

export const useCheckoutCreditCard = () => {
  const { placeOrder } = useCheckout();
  return { placeOrderWithCredit: () => placeOrder(cardFlow) };
};

function CheckoutPayWithCredit(props: PlaceOrderButtonProps) {
  const { placeOrderWithCredit } = useCheckoutCreditCard();
  usePaymentReturns();
  return (
    <CheckoutPlaceOrderButton
      {...props}
      type={EPaymentMethod.CREDIT_CARD}
      onPress={() => void placeOrderWithCredit()}
    />
  );
}

function CheckoutPayWithPayPal(props: PlaceOrderButtonProps) {
  const { placeOrder } = useCheckout();
  return (
    <CheckoutPlaceOrderButton
      {...props}
      type={EPaymentMethod.PAYPAL}
      onPress={() => void placeOrder(paypalFlow)}
    />
  );
}

function CheckoutPayWithApplePay(props: PlaceOrderButtonProps) {
  const { placeOrder } = useCheckout();
  usePaymentReturns();
  return (
    <CheckoutPlaceOrderButton
      {...props}
      type={EPaymentMethod.APPLE_PAY}
      onPress={() => void placeOrder(createApplePayFlow())}
    />
  );
}

function CheckoutPayWithKlarna(props: PlaceOrderButtonProps) {
  const { placeOrder } = useCheckout();
  usePaymentReturns();
  return (
    <CheckoutPlaceOrderButton
      {...props}
      type={EPaymentMethod.KLARNA}
      onPress={() => void placeOrder(klarnaFlow)}
    />
  );
}

function CheckoutPayWithAlipayStripe(props: PlaceOrderButtonProps) {
  const { placeOrder } = useCheckout();
  usePaymentReturns();
  return (
    <CheckoutPlaceOrderButton
      {...props}
      type={EPaymentMethod.ALIPAY}
      onPress={() => void placeOrder(alipayProviderFlow)}
    />
  );
}

function CheckoutPayWithAlipayWorldpay(props: PlaceOrderButtonProps) {
  const { placeOrder } = useCheckout();
  return (
    <CheckoutPlaceOrderButton
      {...props}
      type={EPaymentMethod.ALIPAY}
      onPress={() => void placeOrder(alipayPageFlow)}
    />
  );
}

/** Nobody can be charged through a tokenizer that the app doesn't know. */
function UnknownAlipayTokenizer({ tokenizer }: { tokenizer: string | undefined }) {
  const { t } = useTranslation();
  useEffect(() => {
    const phase = ELogsPhase.CHECKOUT;
    logDDError('Alipay tokenizer unhandled', { phase, extra: { tokenizer } });
  }, [tokenizer]);
  return <Button disabled title={t('error.internalError')} />;
}

function CheckoutPayWithAlipay(props: PlaceOrderButtonProps) {
  const tokenizer = useCheckout().selectedPaymentMethod?.tokenizer?.name;
  if (tokenizer === 'stripe') return <CheckoutPayWithAlipayStripe {...props} />;
  if (tokenizer === 'worldpay') return <CheckoutPayWithAlipayWorldpay {...props} />;
  return <UnknownAlipayTokenizer tokenizer={tokenizer} />;
}

type PaymentViews = {
  /** Starts the payment flow. */
  PayButton: ComponentType<PlaceOrderButtonProps>;
  /** Stands under the name in the list of methods. */
  RowExtra: ComponentType | undefined;
};

/** What only the checkout needs of each way of paying; `paymentWays` holds the rest. */
export const paymentViews: { readonly [method: string]: PaymentViews | undefined } = {
  [EPaymentMethod.CREDIT_CARD]: { PayButton: CheckoutPayWithCredit, RowExtra: undefined },
  [EPaymentMethod.PAYPAL]: { PayButton: CheckoutPayWithPayPal, RowExtra: undefined },
  [EPaymentMethod.ALIPAY]: { PayButton: CheckoutPayWithAlipay, RowExtra: undefined },
  [EPaymentMethod.APPLE_PAY]: { PayButton: CheckoutPayWithApplePay, RowExtra: undefined },
  [EPaymentMethod.KLARNA]: { PayButton: CheckoutPayWithKlarna, RowExtra: KlarnaLine },
} satisfies Record<EPaymentMethod, PaymentViews>;
