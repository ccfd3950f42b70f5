import type { ReactElement } from 'react';
import { View } from 'react-native';

import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { Container } from '../../../ui/layout/Container';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { PromoMessage, type PromoMessageProps } from '../../checkout/PromoMessage';

type BagEmptyStateProps = {
  emptyMessage: string;
  ctaText: string;
  handleCtaPress: () => void;
  widgets: readonly ReactElement[];
  promoMessage?: PromoMessageProps;
};

/** The page of an empty bag: a message, a button and suggested products. */
export const BagEmptyState = ({
  emptyMessage,
  ctaText,
  handleCtaPress,
  widgets,
  promoMessage,
}: BagEmptyStateProps) => (
  <View style={styles.page}>
    <Container style={styles.message}>
      <Typography>{emptyMessage}</Typography>
      <Button title={ctaText} onPress={handleCtaPress} style={styles.button} />
    </Container>
    <View style={styles.widgets}>
      <Container testID={appTestIDs.ShoppingBag.emptyBagPromoMessage} style={styles.promo}>
        {promoMessage ? <PromoMessage {...promoMessage} /> : null}
      </Container>
      <View style={styles.list}>{widgets.slice(0, 2)}</View>
    </View>
  </View>
);

const styles = createStyles({
  page: { flexGrow: 1, paddingBottom: '$unit * 12' },
  message: { paddingTop: '$unit * 4', gap: '$unit * 4' },
  button: { width: '$unit * 47' },
  widgets: { marginTop: '$unit * 25' },
  promo: { minHeight: '$unit * 15' },
  list: { gap: '$unit * 6' },
});
