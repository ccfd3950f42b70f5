/*
 * Adds a billing address during checkout, with the same saving hook and modal as the shipping
 * screen. Here the result goes to the checkout's billing address, and no checkout time is
 * recorded.
 */
import { useNavigation } from '@react-navigation/native';
import type { FieldErrors } from 'react-hook-form';

import { useTranslation } from '../../i18n/useTranslation';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useCheckout } from '../checkout/checkout';
import { AddressFormModal } from './AddressFormModal';
import { createErrorParamString } from './createErrorParamString';
import { useSaveNewAddress } from './useSaveNewAddress';

const useNewBillingAddressScreenV2 = () => {
  const navigation = useNavigation();
  const { setBillingAddress } = useCheckout();
  // Closes the screen, then stores the address in the checkout. `countryCode` stays behind for the
  // log entry and isn't passed to the modal.
  const { countryCode, ...form } = useSaveNewAddress((address) => {
    navigation.goBack();
    setBillingAddress(address);
  });
  return {
    ...form,
    // Cancelling only goes back; the checkout's billing address stays as it was.
    handleCancel: () => navigation.goBack(),
    handleSubmitPress: (errors: FieldErrors) =>
      void logAppEvent(EventType.CheckoutNewBillingAddressSaveClicked, {
        billingCountry: countryCode,
        errorMessage: createErrorParamString(errors),
      }),
  };
};

/**
 * With `kind="billing"`, the modal leaves out the checkbox for the default shipping address and
 * uses the smaller top margin.
 */
export const NewBillingAddressScreenV2 = () => {
  const { t } = useTranslation();
  return (
    <AddressFormModal
      {...useNewBillingAddressScreenV2()}
      kind="billing"
      title={t('addBillingAddress.navigationTitle')}
      notificationsKey={NotificationsKey.NEW_SHIPPING_ADDRESS}
      submitTitle={t('addBillingAddress.addButtonTitle')}
    />
  );
};
