import type { PressableProps } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { FieldError } from '../../../ui/forms/FieldError';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

type PickerButtonProps = Omit<PressableProps, 'style' | 'children'> & {
  value?: string;
  placeholder: string;
  /** The error if nothing has been chosen. */
  helperText: string;
  showHelperText: boolean;
};

/** A field whose value is picked from a sheet. */
export function PickerButton({
  value,
  placeholder,
  helperText,
  showHelperText,
  ...pressableProps
}: PickerButtonProps) {
  const isMissing = showHelperText && !value;
  return (
    <>
      <Touchable {...pressableProps} style={[styles.box, isMissing && styles.missingBox]}>
        <Typography style={value ? styles.value : styles.placeholder}>
          {value || placeholder}
        </Typography>
      </Touchable>
      {isMissing ? (
        <FieldError
          role="alert"
          aria-live="polite"
          label={pressableProps.accessibilityLabel}
          style={styles.helper}
        >
          {helperText}
        </FieldError>
      ) : null}
    </>
  );
}

const styles = createStyles({
  box: {
    minHeight: '$unit * 9',
    padding: '$unit * 2',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '$backgroundColorDisabled',
  },
  missingBox: { borderColor: '$backgroundColorError' },
  value: { color: '$textColorPrimary' },
  placeholder: { color: '$textColorSecondary' },
  helper: { marginTop: '$unit' },
});
