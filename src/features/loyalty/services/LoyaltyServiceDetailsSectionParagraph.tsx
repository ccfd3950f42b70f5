/*
 * Draws one paragraph of a service description, with the title in bold above the content.
 */
import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';

type LoyaltyServiceDetailsSectionParagraphProps = { title: string | null; content: string | null };

/**
 * Neither text is checked for null, so a missing one leaves its Typography in place, without text.
 */
export const LoyaltyServiceDetailsSectionParagraph = ({
  title,
  content,
}: LoyaltyServiceDetailsSectionParagraphProps) => (
  <View style={styles.paragraph}>
    <Typography bold style={styles.text}>
      {title}
    </Typography>
    <Typography style={styles.text}>{content}</Typography>
  </View>
);

const styles = createStyles({
  paragraph: { marginBottom: '$unit * 3' },
  text: { color: '$textColorPrimary' },
});
