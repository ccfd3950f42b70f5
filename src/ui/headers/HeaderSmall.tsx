import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { Skeleton } from '../feedback/Skeleton';
import { Touchable } from '../Touchable';
import { Typography, styles as typography } from '../Typography';

export type HeaderSmallProps = {
  testID?: string;
  headerText?: string;
  subHeaderText?: string;
  hasBottomDivider?: boolean;
  /** A link at the end of the row, such as to the whole list. */
  endButton?: { text: string; onPress?: () => void };
  loading?: boolean;
};

/** Extends the link's touch target, because its text is a single small line. */
const LINK_HIT_SLOP = 16;

export function HeaderSmall({
  testID = '',
  headerText,
  subHeaderText,
  hasBottomDivider = false,
  endButton,
  loading = false,
}: HeaderSmallProps) {
  const lineHeight = typography.sm.lineHeight;
  return (
    <View testID={testID || undefined} style={[styles.row, hasBottomDivider && styles.divider]}>
      {loading ? (
        <Skeleton height={lineHeight} width="40%" />
      ) : (
        <View style={styles.texts}>
          <Typography
            size="sm"
            uppercase
            accessibilityRole="header"
            numberOfLines={2}
            style={styles.header}
          >
            {headerText}
          </Typography>
          {subHeaderText ? (
            <Typography size="sm" uppercase numberOfLines={2} style={styles.subHeader}>
              {subHeaderText}
            </Typography>
          ) : null}
        </View>
      )}
      {endButton && loading ? <Skeleton height={lineHeight} width="15%" /> : null}
      {endButton && !loading ? (
        <Touchable
          accessibilityRole="link"
          accessibilityLabel={endButton.text}
          hitSlop={LINK_HIT_SLOP}
          onPress={endButton.onPress}
          testID={`${testID}EndButton`}
        >
          <Typography size="sm" underline>
            {endButton.text}
          </Typography>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = createStyles({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'flex-start',
    padding: '$unit * 2',
    backgroundColor: '$backgroundColorDefault',
  },
  divider: { borderBottomWidth: 1, borderColor: '$dividerColor' },
  texts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', flexShrink: 1 },
  header: { color: '$textColorPrimary', marginRight: '$unit' },
  subHeader: { color: '$textColorSecondary', marginRight: '$unit' },
});
