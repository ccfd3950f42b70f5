import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Container } from '../../../ui/layout/Container';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { useCheckout } from '../draftOrder';
import { getImportantNotices } from './importantNotices';

export function CheckoutImportantNotice() {
  const { t } = useTranslation();
  const messages = getImportantNotices(useCheckout().order);
  if (messages.length === 0) return null;
  const ids = appTestIDs.Checkout;
  return (
    <Container>
      <GridRow>
        <GridColumn size={3}>
          <Typography size="sm" uppercase testID={ids.importantNoticeLabel}>
            {t('checkout.noticeTitle')}
          </Typography>
        </GridColumn>
        <GridColumn size={9} style={styles.messages}>
          {messages.map((message, place) => (
            <Typography key={place} size="sm" testID={ids.importantNoticeText}>
              {message}
            </Typography>
          ))}
        </GridColumn>
      </GridRow>
    </Container>
  );
}

const styles = createStyles({ messages: { gap: '$unit * 2' } });
