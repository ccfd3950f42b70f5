import { useId } from 'react';
import { Platform, View } from 'react-native';

import { createStyles } from './createStyles';
import { Touchable, type TouchableProps } from './Touchable';

type TouchableRowProps = TouchableProps & {
  /** Texts on the row that aren't in its `accessibilityLabel`. Screen readers read them out after it. */
  accessibilityDetails: readonly (string | false | null | undefined)[];
};

export const joinDetails = (
  details: TouchableRowProps['accessibilityDetails'],
): string | undefined => details.filter(Boolean).join(', ') || undefined;

/** A row among similar ones, as in a bag: `accessibilityDetails` tell two sizes of one coat apart. */
export function TouchableRow({
  accessibilityDetails,
  children,
  ...touchableProps
}: TouchableRowProps) {
  const id = useId();
  const text = joinDetails(accessibilityDetails);
  // `aria-valuetext` works for a row on phones only. Browsers take the details from another element.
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
