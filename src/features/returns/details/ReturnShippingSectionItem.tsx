import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useFormState } from 'react-hook-form';

import { useTranslation } from '../../../i18n/useTranslation';
import type { ReturnDetailsStackParams } from '../../../navigation/routeParams';
import { ERoute } from '../../../navigation/routes';
import { clock } from '../../../platform/clock';
import { toAddressDisplay } from '../../addresses/addressDisplay';
import { AddressView } from '../../addresses/AddressView';
import { useGetAddresses } from '../../addresses/savedAddresses';
import { useGetCountries } from '../../addresses/useGetCountries';
import { useCheckoutTime } from '../../checkout/checkoutTime';
import type { ReturnFormValues } from '../returnFormValues';
import { useReturnContext } from '../returnRequest';
import { ReturnSectionItem } from './ReturnSectionItem';

const useReturnShippingSectionItem = () => {
  const navigation =
    useNavigation<NavigationProp<ReturnDetailsStackParams, typeof ERoute.RETURN_ORDER_DETAILS>>();
  const { addressId } = useReturnContext().values;
  const { errors } = useFormState<ReturnFormValues>({ name: 'addressId' });
  const { addresses } = useGetAddresses();
  const { getCountryNameByCode } = useGetCountries();
  const { setAddressTimeStarted } = useCheckoutTime();
  const address = addresses?.find(({ id }) => id === addressId);
  return {
    address: address && { ...toAddressDisplay(address, getCountryNameByCode), phone: undefined },
    invalid: Boolean(errors.addressId),
    handlePress() {
      setAddressTimeStarted(clock.now());
      navigation.navigate(
        // Open the form for a new address only if the address book has loaded and is empty.
        addresses?.length === 0 ? ERoute.NEW_SHIPPING_ADDRESS : ERoute.SELECT_SHIPPING_ADDRESS,
      );
    },
  };
};

/** The address that the parcel is sent from. The return methods depend on its country. */
export function ReturnShippingSectionItem() {
  const { t } = useTranslation();
  const { address, invalid, handlePress } = useReturnShippingSectionItem();
  return (
    <ReturnSectionItem
      label={t('returnSectionItem.shippingTitle')}
      placeholder={t('returnSectionItem.shippingPlaceholderTitle')}
      invalid={invalid}
      onPress={handlePress}
    >
      {address ? <AddressView address={address} /> : null}
    </ReturnSectionItem>
  );
}
