import { type ComponentProps, useEffect, useRef } from 'react';
import { FormProvider, useForm, useWatch } from 'react-hook-form';
import { FlatList } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../createStyles';
import { LoadFailure } from '../feedback/LoadFailure';
import { LoadingIndicator } from '../feedback/LoadingIndicator';
import { LiveText } from '../LiveText';
import { Touchable } from '../Touchable';
import { Typography } from '../Typography';
import { filterOptions, type SelectOption, splitAtMatch } from './optionSearch';
import { TextField, type TextFieldOwnProps } from './TextField';

export type RetryableError = Pick<ComponentProps<typeof LoadFailure>, 'error' | 'onRetry'>;

type TextSelectFieldProps<Option extends SelectOption> = TextFieldOwnProps & {
  /** For screen readers only. */
  label: string;
  options: readonly Option[];
  onSelectItem: (option: Option) => void;
  isLoading?: boolean;
  failure?: RetryableError;
};

const keyOf = ({ id }: SelectOption) => id;

/** A search field, and below it the options whose title contains the typed text. Needs no enclosing form. */
export function TextSelectField<Option extends SelectOption>({
  options,
  onSelectItem,
  isLoading = false,
  failure,
  ...fieldProps
}: TextSelectFieldProps<Option>) {
  const { t } = useTranslation();
  const methods = useForm<{ search?: string }>();
  const search = useWatch({ control: methods.control, name: 'search' }) ?? '';
  const shownOptions = filterOptions(options, search);
  const listRef = useRef<FlatList<Option>>(null);

  // Scrolls back to the top, where the first matches of a new search are.
  useEffect(() => {
    listRef.current?.scrollToOffset({ offset: 0, animated: false });
  }, [search]);

  const renderOption = ({ item }: { item: Option }) => {
    const [before, match, after] = splitAtMatch(item.title, search);
    return (
      <Touchable
        accessibilityLabel={item.title}
        hitSlop={styles.option.marginBottom / 2}
        onPress={() => onSelectItem(item)}
        style={styles.option}
      >
        <Typography numberOfLines={1}>
          {before}
          <Typography bold>{match}</Typography>
          {after}
        </Typography>
      </Touchable>
    );
  };

  const renderResults = () => {
    if (failure) return <LoadFailure {...failure} />;
    if (isLoading) return <LoadingIndicator label={t('activityIndicator.loading')} />;
    if (shownOptions.length === 0) {
      return (
        <LiveText accessibilityLiveRegion="polite" style={styles.results}>
          {t('checkout.noResults')}
        </LiveText>
      );
    }
    return (
      <FlatList
        ref={listRef}
        data={shownOptions}
        keyExtractor={keyOf}
        keyboardShouldPersistTaps="always"
        renderItem={renderOption}
        style={[styles.results, styles.list]}
        contentContainerStyle={styles.listContent}
      />
    );
  };

  return (
    <FormProvider {...methods}>
      <TextField {...fieldProps} name="search" hiddenLabel autoCorrect={false} />
      {renderResults()}
    </FormProvider>
  );
}

const styles = createStyles({
  results: { marginTop: '$unit * -3', marginLeft: '$unit * 2', marginRight: '$unit * -2' },
  list: { flex: 1 },
  listContent: { paddingTop: '$unit * 2' },
  option: { height: '$unit * 6', marginBottom: '$unit * 2', justifyContent: 'center' },
});
