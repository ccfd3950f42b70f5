/*
 * Puts the estimated total and the checkout button side by side in one row. It keeps no state: the
 * amount arrives as finished text, and the caller decides what a press does.
 */
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { Button } from '../../ui/Button';
import { createStyles } from '../../ui/createStyles';
import { appTestIDs } from '../../ui/testIDs';
import { BagOrderTotal } from './BagOrderTotal';

type BagFooterProps = { total: string; onCheckout: () => void };

/** The estimated total and the checkout button. */
export function BagFooter({ total, onCheckout }: BagFooterProps) {
  const { t } = useTranslation();
  const ids = appTestIDs.ShoppingBag;
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <BagOrderTotal
          label={t('bag.labelEstimate')}
          labelTestID={ids.orderTotalText}
          value={total}
          valueTestID={ids.totalEstimateLabel}
        />
      </View>
      <Button
        title={t('cartController.buttonCheckout.text')}
        onPress={onCheckout}
        testID={ids.goToCheckoutButton}
        style={styles.half}
      />
    </View>
  );
}

/**
 * Each half is 50% of the row inside its padding: for a width W and a padding p, (W - 2p) / 2 = W
 * / 2 - p. `BagOrderTotal` compares its text with the same width, so change both together.
 */
const styles = createStyles({
  row: {
    height: '$unit * 13',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: '$containerPadding',
    borderTopWidth: 1,
    borderColor: '$dividerColor',
    backgroundColor: '$backgroundColorDefault',
  },
  half: { width: '50%' },
});
