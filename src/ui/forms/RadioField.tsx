import { errorProps } from './errorProps';
import { RadioGroup, type RadioGroupProps } from './RadioGroup';
import { useEnclosingForm } from './useEnclosingForm';
import { type BoundFieldProps, withFormField } from './withFormField';

type OwnProps = Omit<
  RadioGroupProps,
  'name' | 'label' | 'value' | 'defaultValue' | 'accessibilityErrorProps'
>;

function FormRadioGroup({
  name,
  messageID,
  field,
  fieldState,
  formState: _formState,
  labelTestID: _labelTestID,
  checkboxTestID: _checkboxTestID,
  onChange,
  ...groupProps
}: OwnProps & BoundFieldProps) {
  const { setValue } = useEnclosingForm();
  const choose = (value: string) => {
    setValue(name, value, { shouldValidate: true });
    onChange?.(value);
  };
  // `RadioGroup` gets no `name`: it would show the field's error a second time.
  return (
    <RadioGroup
      {...groupProps}
      accessibilityErrorProps={errorProps(fieldState.error, messageID)}
      value={typeof field.value === 'string' ? field.value : null}
      onChange={choose}
    />
  );
}

/** A group of radio buttons that writes its choice into a field of the enclosing form. */
export const RadioField = withFormField(FormRadioGroup);
