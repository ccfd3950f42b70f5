import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { Container } from '../../ui/layout/Container';
import { GridColumn } from '../../ui/layout/GridColumn';
import { GridRow } from '../../ui/layout/GridRow';
import { Typography } from '../../ui/Typography';
import { useCheckout } from '../checkout/checkout';
import { useLoyalty } from './useLoyalty';

/** Shows the points that this order will earn. */
export function LoyaltyCheckoutSection({ points }: { points: number }) {
  const { t } = useTranslation();
  const { translations } = useLoyalty();
  const { coupon } = useCheckout().order ?? {};
  return (
    <Container style={styles.block}>
      <GridRow>
        <GridColumn size={3}>
          <Typography size="sm" uppercase style={styles.title}>
            {translations.checkoutSectionTitle}
          </Typography>
        </GridColumn>
        <GridColumn size={9}>
          <Typography>{t('checkout.loyaltyPoints', { points })}</Typography>
          {coupon?.isAutoApply && coupon.message ? (
            <Typography style={styles.message}>{coupon.message}</Typography>
          ) : null}
        </GridColumn>
      </GridRow>
    </Container>
  );
}

const styles = createStyles({
  block: { paddingVertical: '$unit * 3', backgroundColor: '$backgroundColorContainer' },
  title: { marginTop: '$unit / 2' },
  message: { color: '$textColorSecondary' },
});
