/*
 * Lists the saved addresses for the shipping step of the checkout and handles what the customer
 * does with them. `toItem` turns an address into a row whose presses lead to `choose`, `edit`,
 * `updateAddress` or `deleteAddress`. Choosing a valid address, or saving one as the default, ends
 * in `take`, which stores it in the checkout and leaves the screen. Updates and deletions reach
 * the checkout through `onSuccess`, so nothing changes there before the request succeeds.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useTranslation } from '../../i18n/useTranslation';
import { openCheckoutStep } from '../../navigation/openCheckoutStep';
import { ERoute } from '../../navigation/routes';
import { appAnalytics } from '../../telemetry/analytics/appAnalytics';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { useDelayedLoading } from '../../ui/feedback/useDelayedLoading';
import { useCheckout } from '../checkout/checkout';
import { useCheckoutTime } from '../checkout/checkoutTime';
import { useDeleteAddressV2, useUpdateAddressV2 } from './addressChanges';
import { toAddressDisplay } from './addressDisplay';
import type { AddressListItem } from './addressListItem';
import { toEditParams } from './editParams';
import { type Address, useGetAddresses } from './savedAddresses';
import { useGetCountries } from './useGetCountries';
import { useGetCountryStates } from './useGetCountryStates';

/**
 * Limit for the joined country codes in the event. With two-letter codes, 34 of them and their 33
 * semicolons make 101 characters, so the last code loses a letter.
 */
const LONGEST_PARAMETER = 100;

export const useSelectShippingAddressScreen = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { addresses, loading } = useGetAddresses();
  const { shippingAddress, setShippingAddress, defaultAddress, setDefaultAddress } = useCheckout();
  const { setAddressTimeEnded } = useCheckoutTime();
  const { getCountryNameByCode } = useGetCountries();
  const states = useGetCountryStates();

  const handleBack = () => {
    setAddressTimeEnded();
    navigation.goBack();
  };
  const take = (address: Address) => {
    setShippingAddress(address);
    void appAnalytics.setUserProperty('shipping_country', address.countryCode);
    handleBack();
  };
  const edit = (address: Address) => {
    // `toEditParams` may give nothing, and then the press opens no screen.
    const params = toEditParams(address, { getCountryNameByCode, ...states });
    if (params) openCheckoutStep(ERoute.EDIT_ADDRESS, params);
  };
  const choose = (address: Address) => {
    // An address that isn't valid is never taken from here: it opens for editing, and no selection
    // is logged.
    if (!address.isValidAddress) {
      edit(address);
      return;
    }
    void logAppEvent(EventType.ShippingCountrySelected, address.countryCode);
    take(address);
  };

  const { updateAddress, isLoading: isUpdating } = useUpdateAddressV2({
    onSuccess(saved) {
      if (saved.defaultShipping) take(saved);
    },
  });
  const { deleteAddress, isLoading: isDeleting } = useDeleteAddressV2({
    onSuccess(id) {
      // One address can be both the default and the chosen one, so both are checked. Otherwise the
      // checkout would go on using a deleted address.
      if (id === defaultAddress?.id) setDefaultAddress();
      if (id === shippingAddress?.id) setShippingAddress();
    },
  });

  // The list changes after an update or a deletion, which runs the effect again. The ref limits
  // the event to the first list, and setting it causes no render.
  const hasReported = useRef(false);
  const report = useEffectEvent((savedAddresses: readonly Address[]) => {
    if (hasReported.current) return;
    hasReported.current = true;
    const countries = savedAddresses.map(({ countryCode }) => countryCode).join(';');
    void logAppEvent(EventType.CheckoutSelectShippingAddressViewed, {
      savedAddressesCount: savedAddresses.length,
      savedAddressesCountries: countries.slice(0, LONGEST_PARAMETER),
    });
  });
  useEffect(() => {
    if (addresses) report(addresses);
  }, [addresses]);

  const toItem = (address: Address): AddressListItem => ({
    address: toAddressDisplay(address, getCountryNameByCode),
    isSelected: address.id === shippingAddress?.id,
    isDefault: Boolean(address.defaultShipping),
    isInvalid: !address.isValidAddress,
    onPress: () => choose(address),
    onSetDefaultPress: () =>
      void updateAddress(address.id, {
        ...address,
        phone: address.phone ?? '',
        defaultShipping: true,
      }),
    onEditPress: () => edit(address),
    onDeletePress() {
      void deleteAddress(address.id);
      void logAppEvent(EventType.CheckoutDeleteAddressClicked, t('selectAddress.delete'));
    },
  });

  // Reading counts as loading only after the delay, while an update or a deletion counts at once.
  const isReadingLong = useDelayedLoading(loading || states.loading);
  return {
    items: addresses?.map(toItem) ?? [],
    isLoading: isReadingLong || isUpdating || isDeleting,
    handleBack,
    handleAddAddress() {
      void logAppEvent(EventType.CheckoutAddNewAddressClicked);
      openCheckoutStep(ERoute.NEW_SHIPPING_ADDRESS);
    },
  };
};
