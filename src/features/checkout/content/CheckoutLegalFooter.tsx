import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { Container } from '../../../ui/layout/Container';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

type CheckoutLegalFooterProps = {
  companyName: string;
  companyAddress: string;
  legalLinks?: readonly { text: string; url: string; onPress: () => void }[];
};

/** The company that sells the order, and links to its terms. */
export function CheckoutLegalFooter({
  companyName,
  companyAddress,
  legalLinks = [],
}: CheckoutLegalFooterProps) {
  return (
    <Container style={styles.footer}>
      <Typography size="sm" uppercase style={styles.text}>
        {companyName}
      </Typography>
      <Typography size="sm" testID={appTestIDs.Checkout.korvelAddressText} style={styles.text}>
        {companyAddress}
      </Typography>
      {legalLinks.length > 0 ? (
        <View style={styles.links}>
          {legalLinks.map(({ text, url, onPress }) => (
            <Touchable
              key={url}
              accessibilityRole="link"
              hitSlop={LINK_MARGIN}
              onPress={onPress}
              style={styles.link}
            >
              <Typography size="sm" underline>
                {text}
              </Typography>
            </Touchable>
          ))}
        </View>
      ) : null}
    </Container>
  );
}

const LINK_MARGIN = { top: 6, bottom: 6 };

const styles = createStyles({
  footer: { alignItems: 'center' },
  text: { textAlign: 'center' },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  // The padding makes the small text easier to tap.
  link: { paddingVertical: '$unit * 2', paddingHorizontal: '$unit * 2' },
});
