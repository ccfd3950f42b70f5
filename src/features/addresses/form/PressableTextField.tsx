/*
 * Shows a form value in a `TextField` that can't be edited and lays an empty button over it, so
 * that a tap on the field calls `onPress`. The component never writes to the form: it watches the
 * value under `name`, and whoever handles `onPress` has to set it. The button carries the label,
 * value and error for screen readers.
 */
import { useId } from 'react';
import { useWatch } from 'react-hook-form';
import { View } from 'react-native';

import { absoluteFill, createStyles } from '../../../ui/createStyles';
import { errorProps } from '../../../ui/forms/errorProps';
import { TextField } from '../../../ui/forms/TextField';
import type { TextFieldOwnProps } from '../../../ui/forms/TextField';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';
import { useFormError } from '../../../ui/forms/useFormError';
import type { FormFieldProps } from '../../../ui/forms/withFormField';
import { Touchable } from '../../../ui/Touchable';

type PressableTextFieldProps = TextFieldOwnProps &
  FormFieldProps & { label: string; onPress: () => void };

/** Looks like a text field, but a press opens a sheet to choose or search the value. */
export function PressableTextField({ onPress, ...fieldProps }: PressableTextFieldProps) {
  const { control } = useEnclosingForm();
  const value: unknown = useWatch({ control, name: fieldProps.name });
  const { error } = useFormError(fieldProps.name);
  const messageID = useId();
  // Spoken after the label. An empty string counts as no value: label `Country` with value '' and
  // placeholder `Choose` gives `Country, Choose`.
  const content = typeof value === 'string' && value ? value : fieldProps.placeholder;
  return (
    <View>
      <TextField
        {...fieldProps}
        messageID={messageID}
        editable={false}
        // Hidden from screen readers and keyboards, which use the button over the field instead.
        aria-hidden
        accessible={false}
        importantForAccessibility="no"
        tabIndex={-1}
      />
      <Touchable
        {...errorProps(error, messageID)}
        accessibilityLabel={`${fieldProps.label}, ${content}`}
        onPress={onPress}
        style={styles.target}
      />
    </View>
  );
}

const styles = createStyles({ target: absoluteFill });
