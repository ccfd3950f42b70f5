/*
 * Shows a saved card as a row that can be selected or deleted, with the confirmation folded away
 * beneath it. One flag, `isConfirming`, drives the whole item: it animates the confirmation,
 * disables the row's two buttons and enables those of the confirmation. Pressing delete sets the
 * flag, while cancelling and confirming both clear it. Only confirming goes on to call `onDelete`,
 * and removing the card is left to that callback.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { layoutShifts } from '../../../ui/layoutShifts';
import { recoverLostFocus } from '../../../ui/recoverLostFocus';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { reanimatedEasings, timings } from '../../../ui/timings';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { lastDigitsDisplay, mapCardTypeToIcon } from '../paymentDisplay';
import { DeleteConfirmation } from './DeleteConfirmation';
import type { SavedCardOption } from './paymentOptions';

/** Enlarges the touch area of the delete button. The row has the space for it. */
const DELETE_MARGIN = { top: 16, bottom: 16, left: 10, right: 10 };
/**
 * Upper limit for the open confirmation and not its fixed height. Text that needs more than this
 * is cut off.
 */
const HEIGHT = styleVariables.$unit * 20;
const PADDING = styleVariables.$unit * 3;
const opening = { duration: timings.time200, easing: reanimatedEasings.easeOut };

/** A card is deleted in two steps: the first press opens a confirmation under the row. */
const useSavedPaymentMethodItem = (id: string, onDelete: (id: string) => void) => {
  const [isConfirming, setIsConfirming] = useState(false);
  // Runs from 0 (closed) to 1 (open). As a shared value it moves without rendering the component
  // for each frame.
  const openness = useSharedValue(0);
  // On mount this animates from 0 to 0, so nothing moves until the flag first changes.
  useEffect(() => {
    openness.set(withTiming(isConfirming ? 1 : 0, opening));
  }, [isConfirming, openness]);
  // Each change of the flag disables the button that was just pressed, which can cost it the
  // focus. A layout effect deals with that before the screen is painted.
  useLayoutEffect(recoverLostFocus, [isConfirming]);
  // The padding has to shrink along with the height, because padding alone would keep the closed
  // banner from reaching zero. Halfway, at 0.5, the limit is 10 units and the padding above and
  // below is 1.5 units each.
  const confirmationStyle = useAnimatedStyle(() => ({
    maxHeight: openness.get() * HEIGHT,
    paddingTop: openness.get() * PADDING,
    paddingBottom: openness.get() * PADDING,
  }));

  const closeConfirmation = () => {
    // The next card takes the confirmation's place.
    layoutShifts.report();
    // Comes after the report, so the shift is known before the layout starts to move.
    setIsConfirming(false);
  };

  return {
    isConfirming,
    confirmationStyle,
    handlePressDelete: () => setIsConfirming(true),
    handleCancel: closeConfirmation,
    handleConfirm() {
      // Closing comes first and doesn't wait for the deletion. If the card stays in the list, its
      // row is folded back and can be used again.
      closeConfirmation();
      onDelete(id);
    },
  };
};

type SavedPaymentMethodItemProps = Omit<SavedCardOption, 'type'> & {
  onPress: (id: string) => void;
  onDelete: (id: string) => void;
  /**
   * Draws the dividing line under the item unless set to false.
   */
  border?: boolean;
  style?: StyleProp<ViewStyle>;
};

const ids = appTestIDs.SavedPaymentMethod;

export function SavedPaymentMethodItem({
  id,
  onPress,
  onDelete,
  border = true,
  style,
  ...card
}: SavedPaymentMethodItemProps) {
  const { t } = useTranslation();
  const deletion = useSavedPaymentMethodItem(id, onDelete);
  const { isConfirming } = deletion;
  // Used as the visible number, in the note on expiry and in the delete button's label. In the
  // label it tells screen reader users which card the button belongs to.
  const cardNumber = lastDigitsDisplay(card.creditCardLastDigits);
  // Both buttons in the row are disabled while the question is open, so the card can't be selected
  // until the customer has answered.
  return (
    <View style={[border && styles.border, style]}>
      <View style={styles.row}>
        <Touchable
          disabled={isConfirming}
          onPress={() => onPress(id)}
          testID={ids.onSelectSavedPaymentMethod}
          style={styles.card}
        >
          <GridRow style={styles.line}>
            <GridColumn size={2}>
              <Icon svg={mapCardTypeToIcon[card.creditCardType]} size="xl" />
            </GridColumn>
            <GridColumn size={8}>
              <Typography>{cardNumber}</Typography>
              <Typography>{card.cardHolderName}</Typography>
              <Typography style={card.isExpiring && styles.expiring}>
                {`Exp. ${card.expirationMonth}/${card.expirationYear}`}
              </Typography>
              {card.isExpiring ? (
                <Typography size="sm" style={styles.note}>
                  {t('checkout.expiringCardNote', { cardNumber })}
                </Typography>
              ) : null}
            </GridColumn>
          </GridRow>
        </Touchable>
        <Touchable
          accessibilityLabel={`${t('paymentMethod.delete')} ${cardNumber}`}
          disabled={isConfirming}
          hitSlop={DELETE_MARGIN}
          onPress={deletion.handlePressDelete}
          testID={ids.onDelete}
          style={styles.delete}
        >
          <Typography size="sm" uppercase underline style={isConfirming && styles.disabledText}>
            {t('paymentMethod.delete')}
          </Typography>
        </Touchable>
      </View>
      <DeleteConfirmation
        isOpen={isConfirming}
        onCancel={deletion.handleCancel}
        onConfirm={deletion.handleConfirm}
        style={deletion.confirmationStyle}
      />
    </View>
  );
}

/**
 * `justifyContent` in `row` also centres the delete button vertically: the button is positioned
 * absolutely but sets no `top` or `bottom` of its own.
 */
const styles = createStyles({
  border: { borderBottomWidth: 1, borderColor: '$dividerColor' },
  row: { justifyContent: 'center' },
  card: { paddingVertical: '$unit * 2', paddingHorizontal: '$containerPadding' },
  line: { alignItems: 'center' },
  expiring: { color: '$textColorError' },
  note: { marginTop: '$unit / 2', color: '$textColorSecondary' },
  // The delete button lies over the row, because HTML allows no button inside another button.
  delete: { position: 'absolute', right: '$containerPadding' },
  disabledText: { color: '$textColorSecondary' },
});
