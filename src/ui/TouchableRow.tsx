import { useId } from 'react';
import { Platform, View } from 'react-native';

import { createStyles } from './createStyles';
import { Touchable, type TouchableProps } from './Touchable';

type TouchableRowProps = TouchableProps & {
  /**
   * The row's texts that its `accessibilityLabel` leaves out. Screen readers read them out after the label.
   */
  accessibilityDetails: readonly (string | false | null | undefined)[];
};

export const joinDetails = (
  details: TouchableRowProps['accessibilityDetails'],
): string | undefined => details.filter(Boolean).join(', ') || undefined;

/**
 * A row in a list of similar ones. For screen readers, `accessibilityDetails` tell the rows apart, such as
 * two sizes of one coat.
 */
export function TouchableRow({
  accessibilityDetails,
  children,
  ...touchableProps
}: TouchableRowProps) {
  const id = useId();
  const text = joinDetails(accessibilityDetails);
  // For a row, `aria-valuetext` works only on phones. Browsers get the details from a hidden element.
  if (!text || Platform.OS !== 'web') {
    return (
      <Touchable aria-valuetext={text} {...touchableProps}>
        {children}
      </Touchable>
    );
  }
  return (
    <Touchable aria-describedby={id} {...touchableProps}>
      <View id={id} aria-label={text} style={styles.details} />
      {children}
    </Touchable>
  );
}

const styles = createStyles({ details: { display: 'none' } });
