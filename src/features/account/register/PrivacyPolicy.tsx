import { RichText } from '../../../i18n/RichText';
import { createStyles } from '../../../ui/createStyles';
import { TextLink } from '../../../ui/TextLink';
import { Typography } from '../../../ui/Typography';

type PrivacyPolicyProps = { onPressLink: () => void; testID?: string };

/** Tells new customers how their data is used, with a link to the privacy policy. */
export const PrivacyPolicy = ({ onPressLink, testID }: PrivacyPolicyProps) => (
  <Typography size="sm" style={styles.text}>
    <RichText
      messageKey="registerController.privacyPolicyMessage"
      components={{
        Link: <></>,
        TextLink: (
          <TextLink
            hasLargeTouchTarget
            size="sm"
            onPress={onPressLink}
            testID={testID}
            style={styles.text}
          />
        ),
      }}
    />
  </Typography>
);

const styles = createStyles({ text: { color: '$textColorSecondary' } });
