/*
 * Shows the shipping address of the order in a row of the checkout and lets a press ask for an
 * address. The hook takes the address from the checkout state and has it shortened to a name, a
 * street line and a place line. Without an address there are no lines, so the row falls back to
 * its placeholder, which takes the error colour if the form reports an error for the address id.
 */
import { useFormState } from 'react-hook-form';

import { useTranslation } from '../../../i18n/useTranslation';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { toPlaceLine } from '../../addresses/placeLine';
import { useGetCountries } from '../../addresses/useGetCountries';
import { useCheckout } from '../checkout';
import type { CheckoutAddress } from '../orderFormValues';
import { CheckoutSectionItem } from './CheckoutSectionItem';
import { useAskForAddress } from './useAskForAddress';

/** Shortens the address to three lines. */
const toAddressLines = (
  address: CheckoutAddress,
  getCountryNameByCode: (code: string) => string | undefined,
) => {
  const { firstName, lastName, address1, address2, address3, city, stateCode } = address;
  // Stays without a name if the address has no country code or the lookup doesn't know the code,
  // so `toPlaceLine` has to accept a missing part.
  const country = address.countryCode && getCountryNameByCode(address.countryCode);
  // Empty address parts are dropped before joining, so no stray commas appear: "1 High Street", ""
  // and "Floor 2" become "1 High Street, Floor 2". The state code is put in upper case for display
  // only; the address itself isn't changed.
  return {
    name: `${firstName} ${lastName}`,
    address: [address1, address2, address3].filter(Boolean).join(', '),
    location: toPlaceLine([city, stateCode?.toUpperCase(), country], address.postCode),
  };
};

/**
 * `useAskForAddress` is a hook, so it has to run on each render, with or without an address. The
 * delivery row uses the same handler while the address has no id.
 */
const useCheckoutShippingSectionItem = () => {
  const { form, shippingAddress } = useCheckout();
  const { errors } = useFormState({ control: form.control, name: 'shippingAddress' });
  const { getCountryNameByCode } = useGetCountries();

  return {
    // The order's own copy of the address: the address book may not have loaded.
    lines: shippingAddress && toAddressLines(shippingAddress, getCountryNameByCode),
    hasError: Boolean(errors.shippingAddress?.id),
    handlePress: useAskForAddress(),
  };
};

export function CheckoutShippingSectionItem() {
  const { t } = useTranslation();
  const { lines, hasError, handlePress } = useCheckoutShippingSectionItem();
  const ids = appTestIDs.Checkout;
  return (
    <CheckoutSectionItem
      label={t('checkout.shipping')}
      placeholder={t('checkout.shippingPlaceholder')}
      hasError={hasError}
      onPress={handlePress}
      testID={ids.addShippingAddressOption}
      labelTestID={ids.shippingAddressLabel}
      iconTestId={ids.addShippingAddressIcon}
    >
      {lines ? (
        <>
          <Typography>{lines.name}</Typography>
          <Typography>{lines.address}</Typography>
          <Typography>{lines.location}</Typography>
        </>
      ) : null}
    </CheckoutSectionItem>
  );
}
