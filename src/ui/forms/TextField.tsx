import { useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import {
  type LayoutChangeEvent,
  Platform,
  TextInput,
  type TextInputProps,
  View,
} from 'react-native';

import { absoluteFill, createStyles } from '../createStyles';
import { useIsInSheet } from '../initialFocus';
import { styleVariables } from '../styleVariables';
import { Touchable } from '../Touchable';
import { styles as typography, Typography } from '../Typography';
import { errorProps } from './errorProps';
import { charactersThatFit, cutPlaceholder } from './placeholder';
import { TextFieldAction } from './TextFieldAction';
import { useTextField } from './useTextField';
import { type BoundFieldProps, withFormField } from './withFormField';

export type TextFieldOwnProps = TextInputProps & {
  hiddenLabel?: boolean;
  /** Changes only the look; `editable` decides whether the customer can type. */
  disabled?: boolean;
  /** The name of an image resource in the native Android app, which is shown inside the input. */
  icon?: string;
  /** Resets the whole form to these values at the first render, and again whenever their content changes. */
  resetValues?: FieldValues;
  fieldRefCallback?: (input: TextInput | null) => void;
  clearButtonTestID?: string;
  showPasswordTestID?: string;
  hidePasswordTestID?: string;
};

const cutsPlaceholders = Platform.OS === 'android';
const ROOM_FOR_ACTION = styleVariables.$unit * 9;
/** How far the typed text may reach into the empty left padding of the action button. */
const SPARE_ACTION_SPACE = styleVariables.$unit;

function TextInputField({
  name,
  messageID,
  label,
  labelTestID,
  checkboxTestID: _checkboxTestID,
  field,
  fieldState,
  formState: _formState,
  hiddenLabel = false,
  disabled = false,
  icon,
  resetValues,
  fieldRefCallback,
  clearButtonTestID,
  showPasswordTestID,
  hidePasswordTestID,
  placeholder,
  secureTextEntry = false,
  multiline = false,
  autoFocus = false,
  onLayout,
  style,
  ...inputProps
}: TextFieldOwnProps & BoundFieldProps) {
  const { inputRef, isFocused, isHidden, toggleHidden, handleFocus, handleBlur, ...logic } =
    useTextField({ name, onBlur: field.onBlur, secureTextEntry, autoFocus, resetValues });
  const isInSheet = useIsInSheet();
  const [longestPlaceholder, setLongestPlaceholder] = useState(0);
  const [actionWidth, setActionWidth] = useState(0);
  const value = typeof field.value === 'string' ? field.value : '';
  const hasAction = !multiline && isFocused && value !== '';

  const focus = () => inputRef.current?.focus();

  const attach = (view: TextInput | null) => {
    inputRef.current = view;
    if (Platform.OS === 'android') {
      // Otherwise Android shows passwords in a monospaced font.
      view?.setNativeProps({ style: { fontFamily: typography.regular.fontFamily } });
    }
    fieldRefCallback?.(view);
  };

  const handleLayout = (event: LayoutChangeEvent) => {
    onLayout?.(event);
    if (cutsPlaceholders && !multiline) {
      setLongestPlaceholder(charactersThatFit(event.nativeEvent.layout.width));
    }
  };

  return (
    <View>
      {hiddenLabel ? null : (
        <Typography
          size="sm"
          uppercase
          testID={labelTestID}
          style={[styles.label, disabled && styles.disabledLabel]}
        >
          {label}
        </Typography>
      )}
      <Touchable
        // A tap beside the input focuses it. Screen readers use the input itself.
        accessible={false}
        accessibilityRole="none"
        tabIndex={-1}
        onPress={focus}
        style={styles.surroundings}
      />
      <TextInput
        allowFontScaling={false}
        accessibilityLabel={label}
        {...errorProps(fieldState.error, messageID)}
        // On Android, the input would ask for the keyboard while its sheet's window can't have the focus yet.
        // `useTextField` focuses it later.
        autoFocus={autoFocus && !(isInSheet && Platform.OS === 'android')}
        inlineImageLeft={icon}
        inlineImagePadding={icon ? styleVariables.$unit * 5 : undefined}
        multiline={multiline}
        placeholder={placeholder && cutPlaceholder(placeholder, longestPlaceholder)}
        placeholderTextColor={styleVariables.$textColorDisabled}
        secureTextEntry={isHidden}
        onFocus={handleFocus}
        {...inputProps}
        ref={attach}
        value={value}
        onChangeText={field.onChange}
        onBlur={handleBlur}
        onLayout={handleLayout}
        style={[
          typography.regular,
          styles.input,
          // In some languages, the action button is wider than `ROOM_FOR_ACTION`.
          hasAction && {
            paddingRight: Math.max(ROOM_FOR_ACTION, actionWidth - SPARE_ACTION_SPACE),
          },
          isFocused && styles.focused,
          fieldState.error && styles.invalid,
          disabled && styles.disabled,
          multiline && styles.multiline,
          style,
        ]}
      />
      {hasAction ? (
        <TextFieldAction
          kind={secureTextEntry ? (isHidden ? 'show' : 'hide') : 'clear'}
          {...(secureTextEntry && logic.actionFocus)}
          onPressIn={secureTextEntry ? toggleHidden : logic.clear}
          onPress={focus}
          testID={
            secureTextEntry
              ? isHidden
                ? showPasswordTestID
                : hidePasswordTestID
              : clearButtonTestID
          }
          onLayout={(event) => setActionWidth(event.nativeEvent.layout.width)}
        />
      ) : null}
    </View>
  );
}

/** The app's text input, bound to a field of the enclosing form. */
export const TextField = withFormField(TextInputField);

const styles = createStyles({
  label: { color: '$textColorPrimary' },
  disabledLabel: { color: '$textColorDisabled' },
  surroundings: { ...absoluteFill, bottom: '0 - $unit' },
  input: {
    position: 'relative',
    height: '$unit * 8',
    marginTop: '$unit',
    paddingVertical: 0,
    paddingHorizontal: '$unit * 2',
    borderWidth: 1,
    borderRadius: 0,
    borderColor: '$textColorDisabled',
    backgroundColor: '$backgroundColorDefault',
    color: '$textColorPrimary',
    fontSize: 14,
    // Hides the browser's focus ring, because the border shows the focus already.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  focused: { borderColor: '$textColorPrimary' },
  invalid: { borderColor: '$textColorError' },
  disabled: { borderColor: '$textColorDisabled', color: '$textColorDisabled' },
  multiline: {
    height: '$unit * 24',
    paddingTop: '$unit * 2',
    textAlignVertical: 'top',
    lineHeight: 17,
  },
});
