import { type ComponentType, useId, useState } from 'react';
import {
  type ControllerFieldState,
  type ControllerRenderProps,
  type FieldValues,
  useController,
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
  /** The name of a nested field contains full stops. */
  name: string;
  defaultValue?: unknown;
  /** Shown under the field while there is no error. */
  description?: string;
  /** Lower-cases all but the first letter of an error. Set it to false for errors of several sentences. */
  shouldFormatUppercase?: boolean;
  accessibilityRole?: AccessibilityRole;
  /** The field's name for screen readers, if `label` isn't enough. */
  accessibilityLabel?: string;
  /** The id for the area with the error, if a component outside the field refers to it. */
  messageID?: string;
};

/** The props that `withFormField` passes to its component. */
export type BoundFieldProps = NamedParts & {
  name: string;
  /** The id of the area under the field, which shows the error. */
  messageID: string;
  field: ControllerRenderProps;
  fieldState: ControllerFieldState;
  formState: UseFormStateReturn<FieldValues>;
};

/** Binds a component to a field of the enclosing form, and shows the field's error under it. */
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
    const { submitCount } = binding.formState;
    /**
     * The form's `submitCount` when the customer last changed this field. Undefined after the customer has
     * left the field.
     */
    const [typedAfter, setTypedAfter] = useState<number>();
    const ownID = useId();
    const messageID = givenID ?? ownID;
    return (
      <View accessibilityRole={accessibilityRole}>
        <Field
          // TypeScript can't tell that the remaining props are `Props`.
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

/** Hidden while the field has an error. */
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
