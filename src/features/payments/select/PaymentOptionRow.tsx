import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { ESvg } from '../../../ui/icons/svgNames';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { KlarnaLine } from '../klarna/KlarnaLine';
import { wallets } from '../wallets';
import { PaymentMethodCard } from './PaymentMethodCard';
import { EPaymentType, isWholeCard, type PaymentOption } from './paymentOptions';
import { SavedPaymentMethodItem } from './SavedPaymentMethodItem';
import type { useSelectPaymentScreen } from './useSelectPaymentScreen';

type PaymentOptionRowProps = { option: PaymentOption } & Pick<
  ReturnType<typeof useSelectPaymentScreen>,
  'handleAddCreditCard' | 'handleSelectWallet' | 'handleSelectSavedCard' | 'handleDeleteSavedCard'
>;

const ids = appTestIDs.Checkout;

const walletIDs = {
  [EPaymentType.APPLE_PAY]: ids.paymentApplePay,
  [EPaymentType.PAYPAL]: ids.paymentPayPal,
  [EPaymentType.ALIPAY]: ids.paymentAlipay,
  [EPaymentType.KLARNA]: ids.paymentKlarna,
};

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
    case EPaymentType.SAVED_CARD: {
      const { type: _, ...card } = option;
      return isWholeCard(option) ? (
        <SavedPaymentMethodItem
          {...card}
          onPress={handlers.handleSelectSavedCard}
          onDelete={handlers.handleDeleteSavedCard}
        />
      ) : null;
    }
    default: {
      const { type } = option;
      const { icon, name } = wallets[type];
      const row = {
        icon,
        iconSize: type === EPaymentType.APPLE_PAY ? 'xl' : 'xxl',
        onPress: () => handlers.handleSelectWallet(type),
        testID: walletIDs[type],
      } as const;
      return type === EPaymentType.KLARNA ? (
        // A button around its line would hide the line's own link from screen readers.
        <PaymentMethodCard {...row} accessible={false} accessibilityRole="none" tabIndex={-1}>
          <Touchable onPress={row.onPress}>
            <Typography>{name}</Typography>
          </Touchable>
          <KlarnaLine />
        </PaymentMethodCard>
      ) : (
        <PaymentMethodCard {...row}>
          <Typography>{name}</Typography>
        </PaymentMethodCard>
      );
    }
  }
}

const styles = createStyles({ brands: { marginTop: '$unit / 2', color: '$textColorSecondary' } });
