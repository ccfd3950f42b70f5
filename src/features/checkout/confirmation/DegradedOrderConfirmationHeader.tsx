import { RichText } from '../../../i18n/RichText';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Container } from '../../../ui/layout/Container';
import { TextLink } from '../../../ui/TextLink';
import { Typography } from '../../../ui/Typography';
import { useLocalizeLink } from '../../website/useLocalizeLink';
import { ELinks } from '../../website/websiteLinks';

/** Shown if the server has accepted the order, but can't return its details yet. */
export function DegradedOrderConfirmationHeader() {
  const { t } = useTranslation();
  const { navigateToLocalizeLink } = useLocalizeLink();
  return (
    <Container style={styles.texts}>
      <Typography size="lg" uppercase bold accessibilityRole="header">
        {t('OrderConfirmationViewController.thanksForShoppingTitle')}
      </Typography>
      <Typography>
        <RichText
          messageKey="OrderConfirmationViewController.degradedOrderBody"
          components={{
            Link: (
              <TextLink
                hasLargeTouchTarget
                underline={false}
                onPress={() => navigateToLocalizeLink(ELinks.HELP_INFORMATION)}
                testID="orderConfirmationContactCustomerCareLink"
              />
            ),
            TextLink: <Typography underline style={styles.link} />,
          }}
        />
      </Typography>
    </Container>
  );
}

const styles = createStyles({
  texts: { gap: '$unit * 2' },
  link: { color: '$textColorSecondary' },
});
