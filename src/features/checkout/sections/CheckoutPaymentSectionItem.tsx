import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { EPaymentMethod } from '../../../state/enums';
import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { ESvg } from '../../../ui/icons/svgNames';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { EPaymentMethodName, lastDigitsDisplay } from '../../payments/paymentDisplay';
import { CheckoutSectionItem } from './CheckoutSectionItem';
import { useCheckoutPaymentSectionItem } from './useCheckoutPaymentSectionItem';

const ids = appTestIDs.Checkout;

/** Every way of paying but cards. The wide marks hold the name already, which is read out all the same. */
const wallets: {
  readonly [method: string]:
    { name: string; svg: ESvg; isWide: boolean; iconTestID: string } | undefined;
} = {
  [EPaymentMethod.PAYPAL]: {
    name: EPaymentMethodName.PayPal,
    svg: ESvg.PAYPAL,
    isWide: true,
    iconTestID: ids.payPalIcon,
  },
  [EPaymentMethod.ALIPAY]: {
    name: 'Alipay',
    svg: ESvg.ALIPAY,
    isWide: true,
    iconTestID: ids.alipayIcon,
  },
  [EPaymentMethod.APPLE_PAY]: {
    name: EPaymentMethodName.ApplePay,
    svg: ESvg.APPLE,
    isWide: false,
    iconTestID: ids.applePayIcon,
  },
  [EPaymentMethod.KLARNA]: {
    name: EPaymentMethodName.Klarna,
    svg: ESvg.KLARNA,
    isWide: true,
    iconTestID: ids.klarnaIcon,
  },
};

/** What pays for the order. */
export function CheckoutPaymentSectionItem() {
  const { t } = useTranslation();
  const payment = useCheckoutPaymentSectionItem();
  const wallet = wallets[payment.paymentMethod ?? ''];
  const isCard = payment.paymentMethod === EPaymentMethod.CREDIT_CARD && payment.creditCardType;

  const drawMethod = () => {
    if (wallet) {
      const { name, svg, isWide, iconTestID } = wallet;
      return (
        <View style={styles.line}>
          <Icon
            svg={svg}
            size={isWide ? 'xxl' : 'xl'}
            testID={iconTestID}
            style={isWide && styles.wideIcon}
          />
          <Typography>{name}</Typography>
        </View>
      );
    }
    if (!isCard) return null;
    return (
      <>
        <View style={styles.line}>
          <Icon svg={payment.creditCardIcon} size="xl" testID={ids.creditCardIcon} />
          <Typography>{lastDigitsDisplay(payment.creditCardLastDigits)}</Typography>
        </View>
        {payment.expiringDate ? (
          <Typography size="sm" uppercase style={styles.expiry}>
            {t('checkout.expiringDate', { date: payment.expiringDate })}
          </Typography>
        ) : null}
      </>
    );
  };

  return (
    <CheckoutSectionItem
      label={t('checkout.payment')}
      placeholder={t('checkout.paymentPlaceholder')}
      hasError={payment.hasError}
      onPress={payment.active ? payment.handlePress : undefined}
      testID={ids.selectPaymentOption}
      labelTestID={ids.paymentLabel}
      iconTestId={ids.selectPaymentIcon}
    >
      {drawMethod()}
    </CheckoutSectionItem>
  );
}

const styles = createStyles({
  line: { flexDirection: 'row', alignItems: 'center', gap: '$unit * 2' },
  wideIcon: { height: '$unit * 5' },
  expiry: { color: '$textColorError', marginTop: '$unit' },
});
