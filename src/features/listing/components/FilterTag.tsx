import type { StyleProp, ViewStyle } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { ESvg } from '../../../ui/icons/svgNames';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

const testIDs = { filterTag: 'removeFilterTag' };

type FilterTagProps = {
  title: string;
  onPress: () => void;
  /** It stands for the words that the customer searched for. */
  isHardSearch?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** One thing that a list is filtered by; a press takes it away. */
export function FilterTag({
  title,
  onPress,
  isHardSearch = false,
  testID = testIDs.filterTag,
  style,
}: FilterTagProps) {
  const { t } = useTranslation();
  return (
    <Touchable
      accessibilityLabel={title}
      accessibilityHint={t('header.remove').toLowerCase()}
      hitSlop={TAG_MARGIN}
      onPress={onPress}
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

/** Up to the tags above and before it; those below and after it lie over its margin. */
const TAG_MARGIN = { top: 5, bottom: 17, left: 5, right: 15 };

const styles = createStyles({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    // The cross of a long search would lie beyond the edge.
    maxWidth: '100%',
    marginTop: '$unit',
    marginRight: '$unit * 3',
  },
  title: { flexShrink: 1 },
  icon: { marginLeft: '$unit', marginTop: -2 },
});
