import { useId } from 'react';
import { Platform, View } from 'react-native';

import { createStyles } from './createStyles';
import { Touchable, type TouchableProps } from './Touchable';

type TouchableRowProps = TouchableProps & {
  /** What can be read on it and isn't in its name. Screen readers say it after that. */
  accessibilityDetails: readonly (string | false | null | undefined)[];
};

export const joinDetails = (
  details: TouchableRowProps['accessibilityDetails'],
): string | undefined => details.filter(Boolean).join(', ') || undefined;

/** One of many alike, such as the pieces of a bag: its details tell two sizes of one coat apart. */
export function TouchableRow({
  accessibilityDetails,
  children,
  ...touchableProps
}: TouchableRowProps) {
  const id = useId();
  const text = joinDetails(accessibilityDetails);
  // A row has a value on phones alone. Browsers take the text from another element.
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
