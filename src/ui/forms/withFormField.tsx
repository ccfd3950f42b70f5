import { type ComponentType, useId, useState } from 'react';
import {
  type ControllerFieldState,
  type ControllerRenderProps,
  type FieldValues,
  useController,
  useFormState,
  type UseFormStateReturn,
} from 'react-hook-form';
import { type AccessibilityRole, View } from 'react-native';

import { createStyles } from '../createStyles';
import { Typography } from '../Typography';
import { WebLiveRegion } from './FieldError';
import { FormValidationError } from './FormValidationError';
import { useEnclosingForm } from './useEnclosingForm';
import { useFormError } from './useFormError';

type NamedParts = { label?: string; labelTestID?: string; checkboxTestID?: string };

export type FormFieldProps = NamedParts & {
  /** Dotted for a nested field. */
  name: string;
  defaultValue?: unknown;
  /** Stands under the field while it has no error. */
  description?: string;
  /** Turned off for messages of several sentences. */
  shouldFormatUppercase?: boolean;
  accessibilityRole?: AccessibilityRole;
  /** Names the field where its label doesn't. */
  accessibilityLabel?: string;
  /** For a view outside the field that speaks for it. */
  messageID?: string;
};

/** What a view gets from the form that it stands in. */
export type BoundFieldProps = NamedParts & {
  name: string;
  /** Of the area under the field. */
  messageID: string;
  field: ControllerRenderProps;
  fieldState: ControllerFieldState;
  formState: UseFormStateReturn<FieldValues>;
};

/** Binds a view to its field of the enclosing form, with the field's message under it. */
export const withFormField = <Props extends object>(
  Field: ComponentType<Props & BoundFieldProps>,
) =>
  function FormField({
    name,
    defaultValue,
    label,
    labelTestID,
    checkboxTestID,
    description,
    shouldFormatUppercase,
    accessibilityRole,
    messageID: givenID,
    ...fieldProps
  }: Props & FormFieldProps) {
    const { control } = useEnclosingForm();
    const { field, ...binding } = useController({ control, name, defaultValue });
    const { submitCount } = useFormState({ control });
    /** How often the form had been sent when the customer typed here last. */
    const [typedAfter, setTypedAfter] = useState<number>();
    const ownID = useId();
    const messageID = givenID ?? ownID;
    return (
      <View accessibilityRole={accessibilityRole}>
        <Field
          // The rest of the properties is what was asked for beside the form's own.
          {...(fieldProps as unknown as Props)}
          {...binding}
          field={{
            ...field,
            onChange(value) {
              setTypedAfter(submitCount);
              field.onChange(value);
            },
            onBlur() {
              setTypedAfter(undefined);
              field.onBlur();
            },
          }}
          name={name}
          messageID={messageID}
          label={label}
          labelTestID={labelTestID}
          checkboxTestID={checkboxTestID}
        />
        <WebLiveRegion id={messageID} style={styles.bottomArea}>
          <FormFieldDescription name={name} text={description} />
          <FormValidationError
            name={name}
            label={fieldProps.accessibilityLabel ?? label}
            isTyping={typedAfter === submitCount}
            shouldFormatUppercase={shouldFormatUppercase}
          />
        </WebLiveRegion>
      </View>
    );
  };

type FormFieldDescriptionProps = { name: string; text?: string };

/** Gives way to the field's error. */
function FormFieldDescription({ name, text }: FormFieldDescriptionProps) {
  const { error } = useFormError(name);
  if (error || !text) {
    return null;
  }
  return (
    <Typography size="sm" style={styles.description}>
      {text}
    </Typography>
  );
}

const styles = createStyles({
  bottomArea: { minHeight: '$unit * 6', paddingTop: '$unit' },
  description: { color: '$textColorDisabled' },
});
