import type { ProductOrderBy } from '../../data/catalogue/listingParams';
import { useTranslation } from '../../i18n/useTranslation';
import {
  getDefaultOrderByOptions,
  getDiscountOrderByOptions,
  getSearchOrderByOptions,
  isSameSort,
  mapOrderByOptionToOrderOption,
  type SortOption,
} from './sortOptions';

export type SortByInput = {
  /** Undefined selects the first option; in a search, this is relevance. */
  activeOrderByOption: ProductOrderBy | undefined;
  markdownSort: ProductOrderBy | undefined;
  close: () => void;
  onOptionPress: (orderBy: ProductOrderBy | undefined) => void;
  isSearching: boolean;
  isSaleShown: boolean;
};

export const useSortByOverlay = ({
  activeOrderByOption,
  markdownSort,
  close,
  onOptionPress,
  isSearching,
  isSaleShown,
}: SortByInput) => {
  const { t } = useTranslation();
  const defaultOrderByOptions = [
    ...(isSearching ? getSearchOrderByOptions(t) : []),
    ...getDefaultOrderByOptions(t, undefined, isSaleShown ? markdownSort : undefined),
    ...(isSaleShown ? getDiscountOrderByOptions(t) : []),
  ];
  const active = activeOrderByOption ?? defaultOrderByOptions[0];
  return {
    defaultOrderByOptions,
    getIsActive: (option: SortOption) =>
      isSameSort(option, active) && option.version === active?.version,
    handleOptionPress: (option: SortOption) => {
      onOptionPress(mapOrderByOptionToOrderOption(option));
      close();
    },
  };
};
