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
  return (
    <Touchable
      role={isHeading ? 'heading' : 'checkbox'}
      aria-checked={isHeading ? undefined : isActive}
      accessibilityLabel={section.title}
      disabled={isHeading || isDisabled}
      onPress={press}
      testID={appTestIDs.Filters.filterSection(index, isActive)}
      style={styles.header}
    >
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
  // The app's own face has no such letters; the phone's needs more weight to look bold.
  heavy: { fontWeight: 'bold' },
  disabled: { color: '$textColorDisabled' },
});
