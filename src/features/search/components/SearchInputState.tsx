import { genderToLabel } from '../../../data/products/genders';
import { RichText } from '../../../i18n/RichText';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { LoadFailure } from '../../../ui/feedback/LoadFailure';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { useSearch } from '../search';
import { useSearchScreenContext } from '../searchScreenContext';
import { SearchAutocompleteResults } from './SearchAutocompleteResults';
import { SearchCategoryRedirect } from './SearchCategoryRedirect';
import { SearchRelatedBrands } from './SearchRelatedBrands';

const LINK_MARGIN = { top: 7, bottom: 7 };

/** A link that searches for the text exactly as it was typed. */
function SearchHardSearch() {
  const { query = '' } = useSearch();
  const { handleSearch } = useSearchScreenContext();
  return (
    <Touchable
      hitSlop={LINK_MARGIN}
      onPress={handleSearch}
      testID={appTestIDs.Search.hardSearchLink}
      style={styles.hardSearch}
    >
      <Typography uppercase>
        <RichText
          messageKey="search.searchForPrompt"
          values={{ value: query }}
          components={{ strong: <Typography bold uppercase /> }}
        />
      </Typography>
    </Touchable>
  );
}

function SearchNoMatch() {
  const { t } = useTranslation();
  const {
    unmatched: { gender, query = '' },
  } = useSearch();
  return (
    <Typography size="sm" style={styles.noMatch}>
      <RichText
        messageKey="search.noMatch"
        values={{
          department: genderToLabel(gender, t).toUpperCase(),
          valueQuery: query.toUpperCase(),
        }}
        components={{ strong: <Typography size="sm" bold /> }}
      />
    </Typography>
  );
}

/**
 * Suggestions for the typed text. If the chosen department has no match, related designers or other
 * departments.
 */
export function SearchInputState() {
  const { brands, categories, hasDepartmentRedirect, relatedBrandsListItems, failure, retry } =
    useSearch();
  if (relatedBrandsListItems?.length) {
    return (
      <>
        <SearchNoMatch />
        <SearchRelatedBrands />
      </>
    );
  }
  if (hasDepartmentRedirect) {
    return (
      <>
        <SearchNoMatch />
        <SearchCategoryRedirect />
        <SearchHardSearch />
      </>
    );
  }
  const hasNoMatch = !brands?.length && !categories?.length;
  return (
    <>
      {hasNoMatch ? null : <SearchAutocompleteResults />}
      <SearchHardSearch />
      {hasNoMatch && failure ? <LoadFailure error={failure} onRetry={retry} /> : null}
    </>
  );
}

const styles = createStyles({
  hardSearch: { minHeight: '$unit * 6', justifyContent: 'center' },
  noMatch: { color: '$textColorPrimary', paddingVertical: '$unit * 2', marginBottom: '$unit * 2' },
});
