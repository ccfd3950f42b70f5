/*
 * Adds a shipping address during checkout. The hook joins the shared saving logic to the checkout
 * state, the checkout timing and the analytics, and the component spreads the result into
 * `AddressFormModal`.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { FieldErrors } from 'react-hook-form';

import { useTranslation } from '../../i18n/useTranslation';
import { appAnalytics } from '../../telemetry/analytics/appAnalytics';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { appTestIDs } from '../../ui/testIDs';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useCheckout } from '../checkout/checkout';
import { useCheckoutTime } from '../checkout/checkoutTime';
import { AddressFormModal } from './AddressFormModal';
import { createErrorParamString } from './createErrorParamString';
import { useSaveNewAddress } from './useSaveNewAddress';

const useNewAddressScreen = () => {
  const navigation = useNavigation();
  const { setShippingAddress } = useCheckout();
  const { setAddressTimeEnded } = useCheckoutTime();
  // `void` makes the effect return `undefined`; React would otherwise receive a promise where it
  // expects a cleanup function. The empty dependencies log the view once per mount.
  useEffect(() => void logAppEvent(EventType.NewShippingAddressViewed), []);

  // Also runs after a successful save, so the address time ends however the customer leaves
  // through this form.
  const handleCancel = () => {
    setAddressTimeEnded();
    navigation.goBack();
  };
  // `countryCode` is taken out because only the analytics need it; the rest goes to the modal as
  // props. With the new address, the callback first closes the screen, then puts the address into
  // the checkout.
  const { countryCode, ...form } = useSaveNewAddress((address) => {
    handleCancel();
    setShippingAddress(address);
    void appAnalytics.setUserProperty('shipping_country', address.countryCode);
  });
  return {
    ...form,
    handleCancel,
    // Presses that fail validation are logged as well, with their errors as a string.
    handleSubmitPress: (errors: FieldErrors) =>
      void logAppEvent(EventType.CheckoutNewShippingAddressClicked, {
        button: 'Save Address',
        shippingCountry: countryCode,
        errorMessage: createErrorParamString(errors),
      }),
  };
};

/**
 * The hook's result is spread first, so the props written after it would win if a name occurred
 * twice.
 */
export const NewAddressScreen = () => {
  const { t } = useTranslation();
  const ids = appTestIDs.ShippingAddress;
  return (
    <AddressFormModal
      {...useNewAddressScreen()}
      kind="shipping"
      title={t('addShippingAddress.navigationTitle')}
      notificationsKey={NotificationsKey.NEW_SHIPPING_ADDRESS}
      submitTitle={t('addShippingAddress.addButtonTitle')}
      submitTestID={ids.saveButton}
      cancelTestID={ids.cancelButton}
    />
  );
};
