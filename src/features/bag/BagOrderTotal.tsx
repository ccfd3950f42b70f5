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

/** The width of the widest character of an amount, in large type. */
const LETTER_WIDTH = 13;

/** A label with an amount below it, in half of the screen's width. */
export function BagOrderTotal({ label, labelTestID, value, valueTestID }: BagOrderTotalProps) {
  const { width } = useSafeAreaFrame();
  // Amounts in won and yen have many digits: smaller type keeps them from being cut off.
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
