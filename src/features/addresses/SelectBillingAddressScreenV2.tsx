/*
 * Lets the customer pick the billing address for the checkout from the saved addresses. The hook
 * turns each saved address into a list row, and the component hands the rows to the shared modal.
 * Pressing a row stores that address in the checkout and then goes back.
 */
import { useNavigation } from '@react-navigation/native';

import { useTranslation } from '../../i18n/useTranslation';
import { openCheckoutStep } from '../../navigation/openCheckoutStep';
import { ERoute } from '../../navigation/routes';
import { useCheckout } from '../checkout/checkout';
import { toAddressDisplay } from './addressDisplay';
import type { AddressListItem } from './addressListItem';
import { type Address, useGetAddresses } from './savedAddresses';
import { SelectAddressModal } from './SelectAddressModal';
import { useGetCountries } from './useGetCountries';

const useSelectBillingAddressScreenV2 = () => {
  const navigation = useNavigation();
  const { addresses } = useGetAddresses();
  const { values, setBillingAddress } = useCheckout();
  const { getCountryNameByCode } = useGetCountries();
  // Without a billing address, the row of the shipping address is marked. With billing 5 and
  // shipping 3, row 5 is marked. Nothing is written to the checkout until a row is pressed.
  const selectedId = values.billingAddress?.id ?? values.shippingAddress?.id;

  const toItem = (address: Address): AddressListItem => ({
    address: toAddressDisplay(address, getCountryNameByCode),
    isSelected: address.id === selectedId,
    isDefault: Boolean(address.defaultBilling),
    onPress() {
      // Stores the saved address itself, not the display copy made for the row.
      setBillingAddress(address);
      navigation.goBack();
    },
  });
  return {
    items: addresses?.map(toItem) ?? [],
    handleBack: () => navigation.goBack(),
    handleAddAddress: () => openCheckoutStep(ERoute.NEW_BILLING_ADDRESS),
  };
};

export const SelectBillingAddressScreenV2 = () => {
  const { t } = useTranslation();
  const { items, handleBack, handleAddAddress } = useSelectBillingAddressScreenV2();
  return (
    <SelectAddressModal
      title={t('selectBillingAddress.title')}
      items={items}
      onBackPress={handleBack}
      onAddAddressPress={handleAddAddress}
    />
  );
};
