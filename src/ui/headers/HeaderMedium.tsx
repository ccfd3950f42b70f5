import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { Skeleton } from '../feedback/Skeleton';
import { Icon } from '../Icon';
import { ESvg } from '../icons/svgNames';
import { styleVariables } from '../styleVariables';
import { Touchable } from '../Touchable';
import { Typography, styles as typography } from '../Typography';

export const HEADER_HEIGHT = styleVariables.$unit * 6;

const LARGEST_NUMBER = 999;
/** Extends the touch target to the empty space above the header. */
const HEADER_HIT_SLOP = { top: 14 };

export type HeaderMediumProps = {
  testID?: string;
  /** Shown with three digits. */
  number?: number;
  headerText?: string;
  bold?: boolean;
  /** Makes the header a button with a chevron. */
  onPress?: () => void;
  hasBottomDivider?: boolean;
  loading?: boolean;
};

export function HeaderMedium({ onPress, ...props }: HeaderMediumProps) {
  return onPress ? (
    <Touchable
      accessibilityLabel={props.headerText}
      aria-hidden={props.loading}
      disabled={props.loading}
      hitSlop={HEADER_HIT_SLOP}
      onPress={onPress}
    >
      <Content {...props} hasChevron />
    </Touchable>
  ) : (
    <Content {...props} />
  );
}

function Content({
  testID,
  number,
  headerText,
  bold = false,
  hasBottomDivider = false,
  loading = false,
  hasChevron = false,
}: Omit<HeaderMediumProps, 'onPress'> & { hasChevron?: boolean }) {
  return (
    <View testID={testID} style={[styles.row, hasBottomDivider && styles.divider]}>
      {number === undefined ? null : loading ? (
        <Skeleton height={typography.sm.lineHeight} width={styleVariables.$unit * 5} />
      ) : (
        <Typography size="sm" uppercase bold style={styles.number}>
          {String(Math.min(Math.trunc(number), LARGEST_NUMBER)).padStart(3, '0')}
        </Typography>
      )}
      {loading ? (
        <View style={styles.title}>
          <Skeleton height={typography.md.lineHeight} width="40%" />
        </View>
      ) : (
        <Typography
          size="md"
          uppercase
          bold={bold}
          accessibilityRole={hasChevron ? undefined : 'header'}
          numberOfLines={2}
          style={styles.title}
        >
          {headerText}
        </Typography>
      )}
      {hasChevron && !loading ? <Icon size="sm" svg={ESvg.CHEVRON} style={styles.chevron} /> : null}
    </View>
  );
}

const styles = createStyles({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'flex-start',
    gap: '$unit',
    paddingVertical: '$unit',
    paddingLeft: '$unit * 2',
    paddingRight: '$unit',
    backgroundColor: '$backgroundColorDefault',
  },
  divider: { borderBottomWidth: 1, borderColor: '$dividerColor' },
  number: { color: '$textColorPrimary', lineHeight: 14, minWidth: '$unit * 5' },
  title: { flex: 1, color: '$textColorPrimary' },
  chevron: { margin: '$unit' },
});
