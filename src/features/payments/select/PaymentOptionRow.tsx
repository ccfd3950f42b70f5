/*
 * Decides by `type` how one entry in the list of payment options is drawn: as the row for adding a
 * card, as a saved card or as a wallet. Wallets aren't named here: their icon, name and test id
 * come from `paymentMethodInfo`, and an optional extra from `checkoutPaymentMethods`. Presses go
 * to the handlers passed in from the screen, so the row holds no state.
 */
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { ESvg } from '../../../ui/icons/svgNames';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { checkoutPaymentMethods } from '../checkoutPaymentMethods';
import { paymentMethodInfo } from '../paymentMethodInfo';
import { PaymentMethodCard } from './PaymentMethodCard';
import { EPaymentType, isWholeCard, type PaymentOption } from './paymentOptions';
import { SavedPaymentMethodItem } from './SavedPaymentMethodItem';
import type { useSelectPaymentScreen } from './useSelectPaymentScreen';

/**
 * The handlers' types are taken from the screen's hook and so change along with it. The hook is
 * imported as a type only, which adds no dependency at run time.
 */
type PaymentOptionRowProps = { option: PaymentOption } & Pick<
  ReturnType<typeof useSelectPaymentScreen>,
  'handleAddCreditCard' | 'handleSelectWallet' | 'handleSelectSavedCard' | 'handleDeleteSavedCard'
>;

const ids = appTestIDs.Checkout;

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
      // `SavedPaymentMethodItem` takes no `type`, so it is split off here. The check below still
      // gets the full option, and a card that doesn't pass it draws no row.
      const { type: _, ...card } = option;
      return isWholeCard(option) ? (
        <SavedPaymentMethodItem
          {...card}
          onPress={handlers.handleSelectSavedCard}
          onDelete={handlers.handleDeleteSavedCard}
        />
      ) : null;
    }
    // Every other type is treated as a wallet. One without a `wallet` entry draws nothing.
    default: {
      const { type } = option;
      const wallet = paymentMethodInfo[type]?.wallet;
      if (!wallet) return null;
      const { RowExtra } = checkoutPaymentMethods[type] ?? {};
      const row = {
        icon: wallet.icon,
        iconSize: wallet.iconSize,
        // Wrapped so that the handler receives the wallet's type and not the press event.
        onPress: () => handlers.handleSelectWallet(type),
        testID: wallet.testIDs.row,
      };
      // The outer row gives up its role and keyboard focus but keeps `onPress`, so a touch
      // anywhere on it still selects the wallet. The inner `Touchable` offers the same action to
      // screen readers and keyboards.
      return RowExtra ? (
        // If the whole row were a button, screen readers couldn't reach the link in `RowExtra`.
        <PaymentMethodCard {...row} accessible={false} accessibilityRole="none" tabIndex={-1}>
          <Touchable onPress={row.onPress}>
            <Typography>{wallet.name}</Typography>
          </Touchable>
          <RowExtra />
        </PaymentMethodCard>
      ) : (
        <PaymentMethodCard {...row}>
          <Typography>{wallet.name}</Typography>
        </PaymentMethodCard>
      );
    }
  }
}

const styles = createStyles({ brands: { marginTop: '$unit / 2', color: '$textColorSecondary' } });
