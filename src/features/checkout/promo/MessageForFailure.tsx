import { RichText } from '../../../i18n/RichText';
import { createStyles } from '../../../ui/createStyles';
import { TextLink } from '../../../ui/TextLink';
import { Typography } from '../../../ui/Typography';
import { useLocalizeLink } from '../../website/useLocalizeLink';
import { ELinks } from '../../website/websiteLinks';

/** Why a code may not count, and where that is explained. */
export function MessageForFailure({ code }: { code: string }) {
  const { navigateToLocalizeLink } = useLocalizeLink();
  const handlePressPromoAndCodesLink = () => navigateToLocalizeLink(ELinks.PRICE_PROTECTION);
  return (
    <Typography size="sm" accessibilityLiveRegion="polite" style={styles.error}>
      <RichText
        messageKey="promoCode.messageForFailure"
        values={{ code }}
        components={{
          Link: (
            <TextLink
              size="sm"
              underline={false}
              onPress={handlePressPromoAndCodesLink}
              style={styles.error}
            />
          ),
          TextLink: <Typography size="sm" underline style={styles.error} />,
        }}
      />
    </Typography>
  );
}

const styles = createStyles({ error: { color: '$textColorError' } });
