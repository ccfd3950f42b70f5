import { View } from 'react-native';

import { Typography } from '../../ui/Typography';

type BagOrderTotalProps = {
  label: string;
  labelTestID?: string;
  value: string;
  valueTestID?: string;
};

/** An amount under its name. */
export const BagOrderTotal = ({ label, labelTestID, value, valueTestID }: BagOrderTotalProps) => (
  <View>
    <Typography size="sm" uppercase testID={labelTestID}>
      {label}
    </Typography>
    <Typography size="lg" bold numberOfLines={1} testID={valueTestID}>
      {value}
    </Typography>
  </View>
);
