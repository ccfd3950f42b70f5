/*
 * Draws the payment heading with one line below it, holding the amount and then the method's icon
 * and name. The amount arrives formatted, and the method's icon and name arrive ready to draw.
 */
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import type { PaymentMethodDisplay } from '../paymentMethodDisplay';

const ids = appTestIDs.OrderDetailsScreen;

/**
 * Either can be missing. Without a method, the icon and name are left out together, but the
 * heading and the amount's text element remain.
 */
type PaymentDetailsProps = { totalFormatted?: string; paymentMethod?: PaymentMethodDisplay };

/** The amount that was paid or refunded, and the payment method. */
export function PaymentDetails({ totalFormatted, paymentMethod }: PaymentDetailsProps) {
  const { t } = useTranslation();
  return (
    <View>
      <Typography size="sm" uppercase testID={ids.paymentHeader}>
        {t('orderDetailsViewController.payment')}
      </Typography>
      <View style={styles.line}>
        <Typography testID={ids.paymentAmount}>{totalFormatted}</Typography>
        {paymentMethod ? (
          <>
            <Icon
              svg={paymentMethod.icon}
              size="xxl"
              style={styles.mark}
              testID={ids.paymentMethodIcon}
            />
            <Typography testID={ids.paymentMethodText}>{paymentMethod.name}</Typography>
          </>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The line wraps, so a long method name can move to a second row instead of being squeezed beside
 * the amount.
 */
const styles = createStyles({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: '$unit * 2' },
  // The logos are wide: half the height of their square box is enough.
  mark: { height: '$unit * 4' },
});
