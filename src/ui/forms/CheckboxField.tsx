import { createStyles } from '../createStyles';
import { Checkbox } from './Checkbox';
import { useEnclosingForm } from './useEnclosingForm';
import { type BoundFieldProps, withFormField } from './withFormField';

function FormCheckbox({ name, field, label, labelTestID, checkboxTestID }: BoundFieldProps) {
  const { setValue } = useEnclosingForm();
  return (
    <Checkbox
      label={label}
      checked={field.value === true}
      onChange={(isChecked) => setValue(name, isChecked, { shouldValidate: true })}
      size="md"
      indicatorSize="md"
      uppercase={false}
      testID={labelTestID}
      checkboxTestID={checkboxTestID}
      style={styles.box}
    />
  );
}

/** A check box that writes true or false into a field of the enclosing form. */
export const CheckboxField = withFormField(FormCheckbox);

const styles = createStyles({ box: { minHeight: '$unit * 4', justifyContent: 'center' } });
