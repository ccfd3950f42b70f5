import { type ReactNode, useId, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from '../createStyles';
import { Typography, type TypographySize } from '../Typography';
import { errorProps } from './errorProps';
import { FormValidationError } from './FormValidationError';
import { Radio, type RadioOption, type RadioProps } from './Radio';
import { useEnclosingForm } from './useEnclosingForm';
import { useFormError } from './useFormError';

export type RadioGroupProps = {
  options: readonly RadioOption[];
  defaultValue?: string;
  /** The selected option, or null for none. Without `value`, the group keeps its own state. */
  value?: string | null;
  onChange?: (value: string) => void;
  /** The form field whose error is shown. With `setFieldOnForms`, the choice is written into it. */
  name?: string;
  setFieldOnForms?: boolean;
  label?: string;
  labelSize?: TypographySize;
  labelStyle?: StyleProp<ViewStyle>;
  vertical?: boolean;
  /** Props for every option. They override the option's own. */
  radioStyle?: Partial<RadioProps>;
  accessibilityErrorProps?: ReturnType<typeof errorProps>;
};

type PlainGroupProps = Omit<RadioGroupProps, 'name' | 'setFieldOnForms'> & {
  children?: ReactNode;
};

function PlainGroup({
  options,
  defaultValue,
  value,
  onChange,
  label,
  labelSize = 'sm',
  labelStyle,
  vertical = false,
  radioStyle,
  accessibilityErrorProps,
  children,
}: PlainGroupProps) {
  const [chosen, setChosen] = useState(defaultValue);
  const shown = value === undefined ? chosen : value;
  const choose = (choice: string) => () => {
    setChosen(choice);
    onChange?.(choice);
  };

  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={label} {...accessibilityErrorProps}>
      <View style={[styles.title, labelStyle]}>
        <Typography size={labelSize} uppercase>
          {label}
        </Typography>
      </View>
      <View style={vertical ? styles.column : styles.row}>
        {options.map((option) => (
          <Radio
            key={option.value}
            {...option}
            onChange={choose}
            {...radioStyle}
            checked={option.value === shown}
          />
        ))}
        {children}
      </View>
    </View>
  );
}

function FormGroup({ name = 'radio', setFieldOnForms, onChange, ...groupProps }: RadioGroupProps) {
  const { clearErrors, setValue } = useEnclosingForm();
  const { error } = useFormError(name);
  const messageID = useId();
  const choose = (choice: string) => {
    onChange?.(choice);
    if (setFieldOnForms) {
      clearErrors(name);
      setValue(name, choice);
    }
  };
  return (
    <PlainGroup
      {...groupProps}
      accessibilityErrorProps={errorProps(error, messageID)}
      onChange={choose}
    >
      <FormValidationError
        id={messageID}
        name={name}
        label={groupProps.label}
        displayNestedErrors={false}
        style={!groupProps.vertical && styles.errorInRow}
      />
    </PlainGroup>
  );
}

/** With `name` or `setFieldOnForms`, the group must be inside a form. Otherwise, it needs none. */
export function RadioGroup({ name, setFieldOnForms = false, ...groupProps }: RadioGroupProps) {
  return name || setFieldOnForms ? (
    <FormGroup {...groupProps} name={name} setFieldOnForms={setFieldOnForms} />
  ) : (
    <PlainGroup {...groupProps} />
  );
}

const styles = createStyles({
  title: { minHeight: '$unit * 6', justifyContent: 'center' },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '$unit * 4' },
  column: { marginBottom: '$unit * 2' },
  errorInRow: { width: '100%', marginTop: '$unit' },
});
