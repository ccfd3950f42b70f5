import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { Container } from '../../../ui/layout/Container';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';

export type ConfirmedPayment = {
  formattedPrice?: string;
  /** The payment method's logo, an `ESvg`. */
  card?: string;
  cardNumber?: string;
};

type OrderConfirmationHeaderProps = {
  title?: string;
  message?: string;
  payment?: ConfirmedPayment;
};

export function OrderConfirmationHeader({ title, message, payment }: OrderConfirmationHeaderProps) {
  const ids = appTestIDs.ConfirmationScreen;
  return (
    <Container style={styles.header}>
      <Typography size="lg" bold uppercase accessibilityRole="header" testID={ids.thankYouMsg}>
        {title}
      </Typography>
      <Typography size="lg" uppercase testID={ids.orderProcessingMsg}>
        {message}
      </Typography>
      {payment ? (
        <View style={styles.payment}>
          {payment.formattedPrice ? (
            <Typography size="lg" bold testID={ids.orderTotal}>
              {payment.formattedPrice}
            </Typography>
          ) : null}
          {payment.card ? <Icon svg={payment.card} size="xxl" style={styles.mark} /> : null}
          {payment.cardNumber ? <Typography>{payment.cardNumber}</Typography> : null}
        </View>
      ) : null}
    </Container>
  );
}

const styles = createStyles({
  header: { gap: '$unit' },
  payment: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: '$unit * 2',
    marginTop: '$unit * 2',
  },
  // Payment logos are wide: without this, the square icon box would leave a gap above and below.
  mark: { height: '$unit * 5' },
});
