import type { FilterItem } from '../../../data/catalogue/listingParams';

/** One row as the list renders it. */
export type FilterUIItem = {
  title: string;
  isActive: boolean;
  isDisabled: boolean;
  onPress: (isActive: boolean) => void;
  /** The positions of the row's parents and of the row itself, such as "2_3". */
  path: string;
  /** Shown while the row or one of its sub-items is chosen. */
  subItems: FilterUIItem[];
};

export type FilterUISection = {
  title: string;
  isActive: boolean;
  isDisabled: boolean;
  /** Undefined for a section that is only a heading. */
  onPress?: (isActive: boolean) => void;
  data: FilterUIItem[];
};

export type FilterListInput = {
  data: readonly FilterItem[];
  onPress: (filter: FilterItem, isActive: boolean) => void;
  selectedFilters: readonly FilterItem[];
  maxSelection?: number;
};

const canSelectMore = (selection: readonly FilterItem[], limit?: number): boolean =>
  limit === undefined || selection.length < limit;

/** If a row is chosen, its parent and the rows nested in it are deselected. */
const handlePress =
  (onPress: FilterListInput['onPress'], item: FilterItem, parent?: FilterItem) =>
  (isActive: boolean) => {
    onPress(item, isActive);
    if (!isActive) return;
    const below = (item.data ?? []).flatMap((child) => [child, ...(child.data ?? [])]);
    for (const relative of [...(parent ? [parent] : []), ...below]) onPress(relative, false);
  };

const hasActive = (items: readonly FilterUIItem[]): boolean =>
  items.some(({ isActive, subItems }) => isActive || hasActive(subItems));

export const isFilterListItemExpanded = ({ isActive, subItems }: FilterUIItem): boolean =>
  isActive || hasActive(subItems);

const chosenIds = (selection: readonly FilterItem[]) => new Set(selection.map(({ id }) => id));

export const mapDataToUIList = ({
  data,
  onPress,
  selectedFilters,
  maxSelection,
}: FilterListInput): FilterUIItem[] => {
  const chosen = chosenIds(selectedFilters);
  const isFull = !canSelectMore(selectedFilters, maxSelection);
  return data.map((item, index) => ({
    title: item.title,
    isActive: chosen.has(item.id),
    isDisabled: isFull && !chosen.has(item.id),
    onPress: (isActive) => onPress(item, isActive),
    path: String(index),
    subItems: [],
  }));
};

export const mapDataToUISectionList = ({
  data,
  onPress,
  selectedFilters,
  maxSelection,
  isSticky = false,
}: FilterListInput & { isSticky?: boolean }): FilterUISection[] => {
  const chosen = chosenIds(selectedFilters);
  const isFull = !canSelectMore(selectedFilters, maxSelection);

  const toRow = (
    item: FilterItem,
    parent: FilterItem,
    path: string,
    isFullHere: boolean,
  ): FilterUIItem => {
    const isActive = chosen.has(item.id);
    const subItems = (item.data ?? []).map((child, index) =>
      // At the maximum, a chosen row can still be replaced by a row nested in it.
      toRow(child, item, `${path}_${index}`, isFullHere && !isActive),
    );
    return {
      title: item.title,
      isActive,
      isDisabled: isFullHere && !isActive && !hasActive(subItems),
      onPress: handlePress(onPress, item, parent),
      path,
      subItems,
    };
  };

  return data.map((section, sectionIndex) => ({
    title: section.title,
    isActive: chosen.has(section.id),
    isDisabled: isFull && !chosen.has(section.id),
    onPress: isSticky ? undefined : handlePress(onPress, section),
    data: (section.data ?? []).map((item, index) =>
      toRow(item, section, `${sectionIndex}_${index}`, isFull),
    ),
  }));
};
