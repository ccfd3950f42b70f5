import { useFormState } from 'react-hook-form';

import { useTranslation } from '../../../i18n/useTranslation';
import { openCheckoutStep } from '../../../navigation/openCheckoutStep';
import { ERoute } from '../../../navigation/routes';
import { clock } from '../../../platform/clock';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { useGetAddresses } from '../../addresses/savedAddresses';
import { useGetCountries } from '../../addresses/useGetCountries';
import { useCheckoutTime } from '../checkoutTime';
import { useCheckout } from '../draftOrder';
import type { CheckoutAddress } from '../orderFormValues';
import { CheckoutSectionItem } from './CheckoutSectionItem';

/** The three lines by which a customer knows an address again. */
const toAddressLines = (
  address: CheckoutAddress,
  getCountryNameByCode: (code: string) => string | undefined,
) => {
  const { firstName, lastName, address1, address2, address3, city, stateCode } = address;
  const country = address.countryCode && getCountryNameByCode(address.countryCode);
  return {
    name: `${firstName} ${lastName}`,
    address: [address1, address2, address3].filter(Boolean).join(', '),
    location: [city, stateCode?.toUpperCase(), country, address.postCode]
      .filter(Boolean)
      .join(', '),
  };
};

const useCheckoutShippingSectionItem = () => {
  const { form, shippingAddress } = useCheckout();
  const { errors } = useFormState({ control: form.control, name: 'shippingAddress' });
  const { setAddressTimeStarted } = useCheckoutTime();
  const { addresses } = useGetAddresses();
  const { getCountryNameByCode } = useGetCountries();

  return {
    // What the order goes to, whatever the address book says or doesn't.
    lines: shippingAddress && toAddressLines(shippingAddress, getCountryNameByCode),
    hasError: Boolean(errors.shippingAddress?.id),
    handlePress() {
      setAddressTimeStarted(clock.now());
      openCheckoutStep(
        addresses?.length ? ERoute.SELECT_SHIPPING_ADDRESS : ERoute.NEW_SHIPPING_ADDRESS,
      );
    },
  };
};

/** Where the order goes. */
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
