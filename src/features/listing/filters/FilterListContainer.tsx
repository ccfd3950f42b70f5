import { layOutList, layOutSections } from './filterListLayout';
import { FilterSectionList } from './FilterSectionList';
import { type FilterListInput, mapDataToUIList, mapDataToUISectionList } from './filterUIItems';

export type FilterListContainerProps = FilterListInput & {
  type: 'list' | 'section';
  isSticky?: boolean;
  hasSidebar?: boolean;
};

/** The values of one kind of filter, as a list to choose from. */
export function FilterListContainer({
  type,
  isSticky,
  hasSidebar,
  ...input
}: FilterListContainerProps) {
  const layout =
    type === 'list'
      ? layOutList(mapDataToUIList(input))
      : layOutSections(mapDataToUISectionList({ ...input, isSticky }));
  return <FilterSectionList layout={layout} isSticky={isSticky} hasSidebar={hasSidebar} />;
}
