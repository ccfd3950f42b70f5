import { View } from 'react-native';

import type { GetLoyaltyStaticContentQuery } from '../../../data/commerce/generated';
import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';
import { LoyaltyServiceDetailsSectionParagraph } from './LoyaltyServiceDetailsSectionParagraph';

type StaticContent = NonNullable<GetLoyaltyStaticContentQuery['getStaticContent']>;
type Services = NonNullable<NonNullable<StaticContent['loyalty']>['detailsOfService']>;
type LoyaltyServiceDetailsSectionProps = Services[number];

export const LoyaltyServiceDetailsSection = ({
  header,
  paragraphs,
}: LoyaltyServiceDetailsSectionProps) => (
  <View style={styles.section}>
    {header ? (
      <Typography bold uppercase accessibilityRole="header" style={styles.header}>
        {header}
      </Typography>
    ) : null}
    {paragraphs?.map(({ title, content }, position) => (
      <LoyaltyServiceDetailsSectionParagraph
        key={`${position} ${title}`}
        title={title}
        content={content}
      />
    ))}
  </View>
);

const styles = createStyles({
  section: { marginTop: '$unit * 4' },
  header: { marginBottom: '$unit * 3', color: '$textColorPrimary' },
});
