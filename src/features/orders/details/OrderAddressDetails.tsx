/*
 * Draws a titled address in three lines: the name, the street address, and the place line made by
 * `toPlaceLine`. The caller supplies the test IDs, so that two addresses on one screen can be told
 * apart.
 */
import { View } from 'react-native';

import { Typography } from '../../../ui/Typography';
import { toPlaceLine } from '../../addresses/placeLine';

export type OrderAddress = {
  firstName: string | null;
  lastName: string | null;
  address: string | null;
  city: string | null;
  stateCode: string | null;
  countryCode: string | null;
  postCode: string | null;
};

type OrderAddressDetailsProps = {
  title: string;
  address: OrderAddress;
  testIDs: { heading: string; firstLine: string; secondLine: string; thirdLine: string };
};

export function OrderAddressDetails({ title, address, testIDs }: OrderAddressDetailsProps) {
  const { city, stateCode, countryCode, postCode } = address;
  // A null code becomes undefined instead of throwing: "ny" and null give ["NY", undefined]. The
  // city keeps its own capitals.
  const codes = [stateCode, countryCode].map((code) => code?.toUpperCase());
  return (
    <View>
      <Typography size="sm" uppercase testID={testIDs.heading}>
        {title}
      </Typography>
      <Typography testID={testIDs.firstLine}>
        {`${address.firstName ?? ''} ${address.lastName ?? ''}`}
      </Typography>
      <Typography testID={testIDs.secondLine}>{address.address}</Typography>
      <Typography testID={testIDs.thirdLine}>{toPlaceLine([city, ...codes], postCode)}</Typography>
    </View>
  );
}
