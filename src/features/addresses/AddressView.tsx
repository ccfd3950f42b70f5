/*
 * Shows a saved address as read-only lines of text: the name, the street, the place and, if there
 * is one, the phone number.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Typography } from '../../ui/Typography';
import type { AddressDisplay } from './addressDisplay';
import { toPlaceLine } from './placeLine';

type AddressViewProps = { address: AddressDisplay; style?: StyleProp<ViewStyle> };

export function AddressView({ address, style }: AddressViewProps) {
  // Empty street lines are dropped before joining: "1 Main St", "" and "Floor 2" give "1 Main St,
  // Floor 2", without a doubled comma.
  const { firstName, lastName, address1, address2, address3 } = address;
  const { city, stateCode, countryName, postCode, phone } = address;
  return (
    <View style={style}>
      <Typography>{`${firstName} ${lastName}`}</Typography>
      <Typography>{[address1, address2, address3].filter(Boolean).join(', ')}</Typography>
      <Typography>{toPlaceLine([city, stateCode, countryName], postCode)}</Typography>
      {phone ? <Typography>{phone}</Typography> : null}
    </View>
  );
}
