import { createStyles } from '../createStyles';
import { Typography } from '../Typography';
import { useFormError } from './useFormError';

type FormFieldDescriptionProps = { name: string; text?: string };

/** Gives way to the field's error. */
export function FormFieldDescription({ name, text }: FormFieldDescriptionProps) {
  const { error } = useFormError(name);
  if (error || !text) {
    return null;
  }
  return (
    <Typography size="sm" style={styles.text}>
      {text}
    </Typography>
  );
}

const styles = createStyles({ text: { color: '$textColorDisabled' } });
