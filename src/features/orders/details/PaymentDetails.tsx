import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import type { PaymentMethodDisplay } from '../paymentMethodDisplay';

const ids = appTestIDs.OrderDetailsScreen;

type PaymentDetailsProps = { totalFormatted?: string; paymentMethod?: PaymentMethodDisplay };

/** What was paid or refunded, and by what. */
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

const styles = createStyles({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: '$unit * 2' },
  // The marks are wide, and stand in the middle of their box.
  mark: { height: '$unit * 4' },
});
