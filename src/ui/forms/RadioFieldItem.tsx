import { Radio, type RadioProps } from './Radio';
import { useEnclosingForm } from './useEnclosingForm';

type RadioFieldItemProps = Omit<RadioProps, 'onChange'> & {
  name: string;
  onFieldChange?: (value: string) => void;
};

/** One radio button of a form, for screens with a layout of their own. */
export function RadioFieldItem({ name, onFieldChange, ...radioProps }: RadioFieldItemProps) {
  const { setValue } = useEnclosingForm();
  const choose = (value: string) => () => {
    setValue(name, value, { shouldValidate: true });
    onFieldChange?.(value);
  };
  return <Radio {...radioProps} onChange={choose} />;
}
