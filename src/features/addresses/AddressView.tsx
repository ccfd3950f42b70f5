import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Typography } from '../../ui/Typography';
import type { AddressDisplay } from './addressDisplay';

type AddressViewProps = { address: AddressDisplay; style?: StyleProp<ViewStyle> };

const joined = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ');

export function AddressView({ address, style }: AddressViewProps) {
  const { firstName, lastName, address1, address2, address3 } = address;
  const { city, stateCode, countryName, postCode, phone } = address;
  return (
    <View style={style}>
      <Typography>{`${firstName} ${lastName}`}</Typography>
      <Typography>{joined(address1, address2, address3)}</Typography>
      <Typography>{joined(city, stateCode, countryName, postCode)}</Typography>
      {phone ? <Typography>{phone}</Typography> : null}
    </View>
  );
}
