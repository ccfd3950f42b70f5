import { View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { styleVariables } from '../../ui/styleVariables';
import { Typography } from '../../ui/Typography';

type BagOrderTotalProps = {
  label: string;
  labelTestID?: string;
  value: string;
  valueTestID?: string;
};

/** The widest letter of a large amount. */
const LETTER_WIDTH = 13;

/** An amount under its name, in the half of a row. */
export function BagOrderTotal({ label, labelTestID, value, valueTestID }: BagOrderTotalProps) {
  const { width } = useSafeAreaFrame();
  // Won and yen have many digits, and an amount must never be cut.
  const isTooLong = value.length * LETTER_WIDTH > width / 2 - styleVariables.$containerPadding;
  return (
    <View>
      <Typography size="sm" uppercase testID={labelTestID}>
        {label}
      </Typography>
      <Typography size={isTooLong ? 'md' : 'lg'} bold testID={valueTestID}>
        {value}
      </Typography>
    </View>
  );
}
