/*
 * Draws one section of the service descriptions: a header, if there is one, and below it the
 * paragraphs, each with a bold title and its content. The section goes through the list and leaves
 * the drawing of each paragraph to a second component in the same file.
 */
import { View } from 'react-native';

import type { GetLoyaltyStaticContentQuery } from '../../../data/commerce/generated';
import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';

type StaticContent = NonNullable<GetLoyaltyStaticContentQuery['getStaticContent']>;
/**
 * Each NonNullable strips the null from one level of the answer, until `Services[number]` is a
 * single section.
 */
type Services = NonNullable<NonNullable<StaticContent['loyalty']>['detailsOfService']>;
type LoyaltyServiceDetailsSectionProps = Services[number];

/**
 * Null paragraphs draw nothing. The position is part of each key because titles can be null or
 * repeated: two null titles give the keys "0 null" and "1 null".
 */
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

type LoyaltyServiceDetailsSectionParagraphProps = { title: string | null; content: string | null };

/**
 * A null title or content still gets its Typography, just without any text in it.
 */
const LoyaltyServiceDetailsSectionParagraph = ({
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
  section: { marginTop: '$unit * 4' },
  header: { marginBottom: '$unit * 3', color: '$textColorPrimary' },
  paragraph: { marginBottom: '$unit * 3' },
  text: { color: '$textColorPrimary' },
});
