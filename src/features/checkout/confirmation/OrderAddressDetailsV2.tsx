import { View } from 'react-native';

import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { toPlaceLine } from '../../addresses/placeLine';

export type ConfirmedAddress = {
  firstName?: string | null;
  lastName?: string | null;
  address?: string | null;
  city?: string | null;
  stateCode?: string | null;
  countryCode?: string | null;
  postalCode?: string | null;
};

type OrderAddressDetailsV2Props = { title: string; address: ConfirmedAddress };

export function OrderAddressDetailsV2({ title, address }: OrderAddressDetailsV2Props) {
  const { firstName, lastName, city, stateCode, countryCode, postalCode } = address;
  const codes = [stateCode, countryCode].map((code) => code?.toUpperCase());
  const ids = appTestIDs.ConfirmationScreen;
  return (
    <View>
      <Typography size="sm" uppercase testID={ids.shippingLabel}>
        {title}
      </Typography>
      <Typography testID={ids.shippingNameValue}>{`${firstName} ${lastName}`}</Typography>
      <Typography testID={ids.shippingAddressValue}>{address.address}</Typography>
      <Typography testID={ids.shippingCityCountryPostalValue}>
        {toPlaceLine([city, ...codes], postalCode)}
      </Typography>
    </View>
  );
}
