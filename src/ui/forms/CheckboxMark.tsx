import { View } from 'react-native';

import { createStyles } from '../createStyles';

type CheckboxMarkProps = {
  isChecked: boolean;
  isLarge?: boolean;
  isInvalid?: boolean;
  disabled?: boolean;
  hasLargeLabel?: boolean;
  testID?: string;
};

/** Only the square, for components that are a checkbox as a whole, such as a product tile. */
export function CheckboxMark({
  isChecked,
  isLarge = false,
  isInvalid = false,
  disabled = false,
  hasLargeLabel = false,
  testID,
}: CheckboxMarkProps) {
  return (
    <View
      testID={testID}
      style={[
        styles.indicator,
        isLarge && styles.largeIndicator,
        hasLargeLabel && !isLarge && styles.smallIndicatorBesideLargeLabel,
        isInvalid && styles.invalidIndicator,
        disabled && styles.disabledIndicator,
      ]}
    >
      {isChecked ? (
        <View style={[styles.fill, hasLargeLabel && isLarge && styles.fillWithGap]} />
      ) : null}
    </View>
  );
}

const styles = createStyles({
  indicator: {
    width: '$unit * 2',
    height: '$unit * 2',
    borderWidth: 1,
    borderColor: '$backgroundColorInverted',
  },
  largeIndicator: { width: '$unit * 3', height: '$unit * 3' },
  smallIndicatorBesideLargeLabel: { marginVertical: 3 },
  invalidIndicator: { borderColor: '$backgroundColorError' },
  disabledIndicator: { borderColor: '$backgroundColorDisabled' },
  fill: { flex: 1, backgroundColor: '$backgroundColorInverted' },
  fillWithGap: { margin: 1 },
});
