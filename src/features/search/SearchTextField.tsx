import { useRef } from 'react';
import { TextInput, View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { createStyles } from '../../ui/createStyles';
import { styleVariables } from '../../ui/styleVariables';
import { Touchable } from '../../ui/Touchable';
import { styles as typography, Typography } from '../../ui/Typography';

type SearchTextFieldProps = {
  value: string;
  onChange: (text: string) => void;
  onSubmit: () => void;
  testID?: string;
  clearTextTestID?: string;
};

export function SearchTextField({
  value,
  onChange,
  onSubmit,
  testID,
  clearTextTestID,
}: SearchTextFieldProps) {
  const { t } = useTranslation();
  const input = useRef<TextInput>(null);

  const clear = () => {
    void logAppEvent(EventType.SearchCleared);
    onChange('');
    // In browsers, the pressed button has taken the focus, so the input gets it back.
    input.current?.focus();
  };

  return (
    <View style={styles.row}>
      <TextInput
        ref={input}
        accessibilityLabel={t('search.search')}
        allowFontScaling={false}
        autoCapitalize="characters"
        autoCorrect={false}
        autoFocus
        maxLength={51}
        onChangeText={onChange}
        onSubmitEditing={onSubmit}
        placeholder={t('search.search')}
        placeholderTextColor={styleVariables.$textColorDisabled}
        returnKeyType="search"
        testID={testID}
        value={value}
        style={[typography.regular, typography.md, styles.input]}
      />
      <Touchable
        accessibilityLabel={t('search.clear')}
        hitSlop={CLEAR_MARGIN}
        onPress={clear}
        tabIndex={value ? 0 : -1}
        testID={clearTextTestID}
        style={styles.clear}
      >
        {value ? <Typography size="sm">{t('search.clear')}</Typography> : null}
      </Touchable>
    </View>
  );
}

const CLEAR_MARGIN = { top: 4 };

const styles = createStyles({
  // In front of the departments below, whose touch areas reach up into this row.
  row: { zIndex: 1, flexDirection: 'row', height: '$unit * 8' },
  input: {
    flex: 1,
    // Otherwise browsers keep the input at least twenty letters wide.
    minWidth: 0,
    height: '100%',
    paddingVertical: 0,
    paddingLeft: '$containerPadding',
    color: '$textColorPrimary',
    // No focus ring around the whole row, because the blinking caret already shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: { height: '100%', justifyContent: 'center', paddingHorizontal: '$unit * 2' },
});
