import { type NavigationProp, useNavigation } from '@react-navigation/native';

import { useTranslation } from '../../i18n/useTranslation';
import type { ReturnDetailsStackParams } from '../../navigation/routeParams';
import { ERoute } from '../../navigation/routes';
import { toAddressDisplay } from '../addresses/addressDisplay';
import { useGetAddresses } from '../addresses/savedAddresses';
import { SelectAddressModal } from '../addresses/SelectAddressModal';
import { useGetCountries } from '../addresses/useGetCountries';
import { useCheckoutTime } from '../checkout/checkoutTime';
import { useReturnContext } from './returnRequest';

const useSelectReturnAddressScreen = () => {
  const navigation =
    useNavigation<
      NavigationProp<ReturnDetailsStackParams, typeof ERoute.SELECT_SHIPPING_ADDRESS>
    >();
  const { values, setAddressId } = useReturnContext();
  const { addresses = [], loading } = useGetAddresses();
  const { getCountryNameByCode } = useGetCountries();
  const { setAddressTimeEnded } = useCheckoutTime();
  const handleBack = () => {
    setAddressTimeEnded();
    navigation.goBack();
  };
  return {
    loading,
    handleBack,
    items: addresses.map((address) => ({
      address: toAddressDisplay(address, getCountryNameByCode),
      isSelected: address.id === values.addressId,
      isDefault: address.defaultShipping === true,
      onPress() {
        setAddressId(address.id);
        handleBack();
      },
    })),
    handleAddAddress: () => navigation.navigate(ERoute.NEW_SHIPPING_ADDRESS),
  };
};

/** The customer selects the address that the parcel is sent from. */
export const SelectReturnAddressScreen = () => {
  const { t } = useTranslation();
  const { items, loading, handleBack, handleAddAddress } = useSelectReturnAddressScreen();
  return (
    <SelectAddressModal
      title={t('selectAddress.selectShippingAddress')}
      items={items}
      isLoading={loading}
      onBackPress={handleBack}
      onAddAddressPress={handleAddAddress}
    />
  );
};
