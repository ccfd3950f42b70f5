import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { SECTION_ITEM_HEIGHT } from './filterListLayout';
import { FilterMarker } from './FilterMarker';
import type { FilterUISection } from './filterUIItems';
import { useFilterPress } from './useFilterPress';

type FilterSectionListHeaderProps = { section: FilterUISection; index: number };

export function FilterSectionListHeader({ section, index }: FilterSectionListHeaderProps) {
  const { language } = useTranslation();
  const { isActive, press } = useFilterPress(section);
  const isHeading = !section.onPress;
  const isDisabled = section.isDisabled && !isActive;
  const props = {
    'aria-label': section.title,
    testID: appTestIDs.Filters.filterSection(index, isActive),
    style: styles.header,
  };
  const content = (
    <>
      <FilterMarker isActive={isActive} />
      <Typography
        bold
        uppercase
        numberOfLines={1}
        style={[
          !isHeading && isDisabled && styles.disabled,
          /^(ja|zh)/.test(language) && styles.heavy,
        ]}
      >
        {section.title}
      </Typography>
    </>
  );
  // A heading is a plain `View`, because screen readers would announce a disabled `Touchable` as disabled.
  return isHeading ? (
    <View {...props} accessible role="heading">
      {content}
    </View>
  ) : (
    <Touchable
      {...props}
      role="checkbox"
      aria-checked={isActive}
      disabled={isDisabled}
      onPress={press}
    >
      {content}
    </Touchable>
  );
}

const styles = createStyles({
  header: {
    height: SECTION_ITEM_HEIGHT,
    paddingLeft: '$unit * 6',
    justifyContent: 'center',
    backgroundColor: '$backgroundColorDefault',
  },
  // The app's font has no Chinese or Japanese letters. The phone's font needs this weight to look bold.
  heavy: { fontWeight: 'bold' },
  disabled: { color: '$textColorDisabled' },
});
