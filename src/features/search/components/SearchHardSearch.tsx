import { RichText } from '../../../i18n/RichText';
import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { useSearch } from '../search';
import { useSearchScreenContext } from '../searchScreenContext';

/** Searches for the text as it was typed. */
export function SearchHardSearch() {
  const { query = '' } = useSearch();
  const { handleSearch } = useSearchScreenContext();
  return (
    <Touchable onPress={handleSearch} testID={appTestIDs.Search.hardSearchLink} style={styles.row}>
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

const styles = createStyles({ row: { minHeight: '$unit * 6', justifyContent: 'center' } });
