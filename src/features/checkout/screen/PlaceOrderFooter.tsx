import { useEffect } from 'react';
import { View } from 'react-native';

import { EPaymentMethod } from '../../../base/enums';
import { ELogsPhase } from '../../../base/logs/logNames';
import { logDDError } from '../../../base/logs/logs';
import { useTranslation } from '../../../i18n/useTranslation';
import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { CheckoutPayWithAlipayStripe } from '../../payments/CheckoutPayWithAlipayStripe';
import { CheckoutPayWithAlipayWorldpay } from '../../payments/CheckoutPayWithAlipayWorldpay';
import { CheckoutPayWithApplePay } from '../../payments/CheckoutPayWithApplePay';
import { CheckoutPayWithCredit } from '../../payments/CheckoutPayWithCredit';
import { CheckoutPayWithKlarna } from '../../payments/CheckoutPayWithKlarna';
import { CheckoutPayWithPayPal } from '../../payments/CheckoutPayWithPayPal';
import { useCheckout } from '../draftOrder';
import { usePriceReading } from './usePriceReading';

/** Nobody can be charged through a reader that the app doesn't know. */
function UnknownAlipayTokenizer({ tokenizer }: { tokenizer: string | undefined }) {
  const { t } = useTranslation();
  useEffect(() => {
    const phase = ELogsPhase.CHECKOUT;
    logDDError('Alipay tokenizer unhandled', { phase, extra: { tokenizer } });
  }, [tokenizer]);
  return <Button disabled title={t('error.internalError')} />;
}

type PlaceOrderFooterProps = {
  isLoading: boolean;
  /** Nothing of the checkout can be seen meanwhile. */
  isCovered: boolean;
};

/** The button that orders, for the chosen way of paying. */
export function PlaceOrderFooter({ isLoading, isCovered }: PlaceOrderFooterProps) {
  const { values, order, selectedPaymentMethod } = useCheckout();
  const isPriceNew = usePriceReading(isCovered);
  const { paymentMethod } = values;
  const tokenizer = selectedPaymentMethod?.tokenizer?.name;
  const button = {
    disabled: isLoading || isPriceNew,
    label: order?.legalEntity?.placeOrderButton?.text ?? undefined,
    testID: appTestIDs.Checkout.placeOrderButton,
  };

  const drawButton = () => {
    switch (paymentMethod || EPaymentMethod.CREDIT_CARD) {
      case EPaymentMethod.CREDIT_CARD:
        return <CheckoutPayWithCredit {...button} />;
      case EPaymentMethod.PAYPAL:
        return <CheckoutPayWithPayPal {...button} />;
      case EPaymentMethod.APPLE_PAY:
        return <CheckoutPayWithApplePay {...button} />;
      case EPaymentMethod.KLARNA:
        return <CheckoutPayWithKlarna {...button} />;
      case EPaymentMethod.ALIPAY:
        if (tokenizer === 'stripe') return <CheckoutPayWithAlipayStripe {...button} />;
        if (tokenizer === 'worldpay') return <CheckoutPayWithAlipayWorldpay {...button} />;
        return <UnknownAlipayTokenizer tokenizer={tokenizer} />;
    }
    return null;
  };
  return <View style={styles.bar}>{drawButton()}</View>;
}

const styles = createStyles({
  bar: {
    height: '$unit * 13',
    padding: '$unit * 2',
    borderTopWidth: 1,
    borderColor: '$dividerColor',
    backgroundColor: '$backgroundColorDefault',
  },
});
