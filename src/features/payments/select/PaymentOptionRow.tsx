import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { ESvg } from '../../../ui/icons/svgNames';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { KlarnaLine } from '../klarna/KlarnaLine';
import { PaymentMethodCard } from './PaymentMethodCard';
import { EPaymentType, type PaymentOption } from './paymentOptions';
import { SavedPaymentMethodItem } from './SavedPaymentMethodItem';
import type { useSelectPaymentScreen } from './useSelectPaymentScreen';

type PaymentOptionRowProps = { option: PaymentOption } & Pick<
  ReturnType<typeof useSelectPaymentScreen>,
  | 'handleAddCreditCard'
  | 'handleSelectPayPal'
  | 'handleSelectAlipay'
  | 'handleSelectApplePay'
  | 'handleSelectKlarna'
  | 'handleSelectSavedCard'
  | 'handleDeleteSavedCard'
>;

const ids = appTestIDs.Checkout;

/** Names of wallets are those of their brands, in every language. */
export function PaymentOptionRow({ option, ...handlers }: PaymentOptionRowProps) {
  const { t } = useTranslation();
  switch (option.type) {
    case EPaymentType.CREDIT_CARD:
      return (
        <PaymentMethodCard
          icon={ESvg.CARD}
          iconSize="xl"
          chevron
          onPress={handlers.handleAddCreditCard}
          testID={ids.paymentCreditCard}
        >
          <Typography>{t('AddCreditCardCell.AddCreditCard')}</Typography>
          {option.brands ? (
            <Typography size="sm" uppercase style={styles.brands}>
              {option.brands}
            </Typography>
          ) : null}
        </PaymentMethodCard>
      );
    case EPaymentType.APPLE_PAY:
      return (
        <PaymentMethodCard
          icon={ESvg.APPLE}
          iconSize="xl"
          onPress={handlers.handleSelectApplePay}
          testID={ids.paymentApplePay}
        >
          <Typography>Apple Pay</Typography>
        </PaymentMethodCard>
      );
    case EPaymentType.PAYPAL:
      return (
        <PaymentMethodCard
          icon={ESvg.PAYPAL}
          iconSize="xxl"
          onPress={handlers.handleSelectPayPal}
          testID={ids.paymentPayPal}
        >
          <Typography>PayPal</Typography>
        </PaymentMethodCard>
      );
    case EPaymentType.ALIPAY:
      return (
        <PaymentMethodCard
          icon={ESvg.ALIPAY}
          iconSize="xxl"
          onPress={handlers.handleSelectAlipay}
          testID={ids.paymentAlipay}
        >
          <Typography>Alipay</Typography>
        </PaymentMethodCard>
      );
    case EPaymentType.KLARNA:
      return (
        <PaymentMethodCard
          // A link stands in its line, which browsers don't know inside a button.
          accessibilityRole="link"
          icon={ESvg.KLARNA}
          iconSize="xxl"
          onPress={handlers.handleSelectKlarna}
          testID={ids.paymentKlarna}
        >
          <Typography>Klarna</Typography>
          <KlarnaLine />
        </PaymentMethodCard>
      );
    case EPaymentType.SAVED_CARD: {
      const { type: _, ...card } = option;
      // A card that lacks something would be taken for another one.
      const isComplete = Object.values(card).every((value) => value !== '');
      return isComplete ? (
        <SavedPaymentMethodItem
          {...card}
          onPress={handlers.handleSelectSavedCard}
          onDelete={handlers.handleDeleteSavedCard}
        />
      ) : null;
    }
  }
}

const styles = createStyles({ brands: { marginTop: '$unit / 2', color: '$textColorSecondary' } });
