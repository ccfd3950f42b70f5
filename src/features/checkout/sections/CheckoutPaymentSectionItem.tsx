/*
 * Shows the chosen payment method as a row of the checkout: a wallet with its logo and name, or a
 * card with its last digits and, if there is one, an expiry notice. The state and the press
 * handler come from `useCheckoutPaymentSectionItem`, while the look of a wallet comes from
 * `paymentMethodInfo`. If neither form applies, the row shows its placeholder.
 */
import { View } from 'react-native';

import { EPaymentMethod } from '../../../base/enums';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { lastDigitsDisplay } from '../../payments/paymentDisplay';
import { paymentMethodInfo } from '../../payments/paymentMethodInfo';
import { CheckoutSectionItem } from './CheckoutSectionItem';
import { useCheckoutPaymentSectionItem } from './useCheckoutPaymentSectionItem';

const ids = appTestIDs.Checkout;

export function CheckoutPaymentSectionItem() {
  const { t } = useTranslation();
  const payment = useCheckoutPaymentSectionItem();
  const { paymentMethod: method = '' } = payment;
  // Before a choice, `method` is an empty string, and the optional chaining lets a method without
  // an entry or without a wallet end as undefined.
  const wallet = paymentMethodInfo[method]?.wallet;
  // A card counts only once its type is known as well. Until then this is falsy, and the row keeps
  // its placeholder instead of showing an incomplete card.
  const isCard = method === EPaymentMethod.CREDIT_CARD && payment.creditCardType;

  // Called as a function rather than rendered as a component, because `CheckoutSectionItem` tests
  // whether its children are truthy. An element is truthy even if it renders nothing, so the
  // placeholder would never appear. The wallet is checked first and therefore wins over the card.
  const renderMethod = () => {
    if (wallet) {
      return (
        <View style={styles.line}>
          <Icon
            svg={wallet.icon}
            size={wallet.iconSize}
            testID={wallet.testIDs.icon}
            style={wallet.iconSize === 'xxl' && styles.wideIcon}
          />
          {/* Needed even if the logo contains the name: screen readers skip the icon. */}
          <Typography>{wallet.name}</Typography>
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
      onPress={payment.handlePress}
      testID={ids.selectPaymentOption}
      labelTestID={ids.paymentLabel}
      iconTestId={ids.selectPaymentIcon}
    >
      {renderMethod()}
    </CheckoutSectionItem>
  );
}

const styles = createStyles({
  line: { flexDirection: 'row', alignItems: 'center', gap: '$unit * 2' },
  wideIcon: { height: '$unit * 5' },
  expiry: { color: '$textColorError', marginTop: '$unit' },
});
