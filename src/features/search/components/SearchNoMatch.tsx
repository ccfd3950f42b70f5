import { genderToLabel } from '../../../data/products/genders';
import { RichText } from '../../../i18n/RichText';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';
import { useSearch } from '../search';

export function SearchNoMatch() {
  const { t } = useTranslation();
  const {
    unmatched: { gender, query = '' },
  } = useSearch();
  return (
    <Typography size="sm" style={styles.text}>
      <RichText
        messageKey="search.noMatch"
        values={{
          department: genderToLabel(gender, t).toLocaleUpperCase(),
          valueQuery: query.toLocaleUpperCase(),
        }}
        components={{ strong: <Typography size="sm" bold /> }}
      />
    </Typography>
  );
}

const styles = createStyles({
  text: { color: '$textColorPrimary', paddingVertical: '$unit * 2', marginBottom: '$unit * 2' },
});
