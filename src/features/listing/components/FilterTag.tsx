import type { StyleProp, ViewStyle } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { ESvg } from '../../../ui/icons/svgNames';
import { layoutShifts } from '../../../ui/layoutShifts';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

const testIDs = { filterTag: 'removeFilterTag' };

type FilterTagProps = {
  title: string;
  onPress: () => void;
  /** The tag shows the customer's search text, in quotation marks. */
  isHardSearch?: boolean;
  /** The space above the tag is free, so that the touch area can include it. */
  hasRoomAbove?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** A chosen filter; a press removes it. */
export function FilterTag({
  title,
  onPress,
  isHardSearch = false,
  hasRoomAbove = false,
  testID = testIDs.filterTag,
  style,
}: FilterTagProps) {
  const { t } = useTranslation();
  return (
    <Touchable
      accessibilityLabel={title}
      accessibilityHint={t('header.remove').toLowerCase()}
      hitSlop={hasRoomAbove ? { ...TAG_MARGIN, top: 20 } : TAG_MARGIN}
      onPress={() => {
        // The next tag takes this one's place.
        layoutShifts.report();
        onPress();
      }}
      testID={testID}
      style={[styles.tag, style]}
    >
      <Typography bold uppercase numberOfLines={1} style={styles.title}>
        {isHardSearch ? `"${title}"` : title}
      </Typography>
      <Icon svg={ESvg.CLOSE} size="sm" style={styles.icon} />
    </Touchable>
  );
}

/**
 * The touch area around a tag. It may overlap the tags below and to the right, because they are in front of
 * it.
 */
const TAG_MARGIN = { top: 5, bottom: 17, left: 5, right: 15 };

const styles = createStyles({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    // Otherwise a long search text would push the cross off the screen.
    maxWidth: '100%',
    marginTop: '$unit',
    marginRight: '$unit * 3',
  },
  title: { flexShrink: 1 },
  icon: { marginLeft: '$unit', marginTop: -2 },
});
