/*
 * Runs the screen for a new billing address on top of `useSaveNewAddress`: a saved address goes
 * into the checkout draft, and the save button's press is logged with its form errors.
 */
import { useNavigation } from '@react-navigation/native';
import type { FieldErrors } from 'react-hook-form';

import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { useCheckout } from '../checkout/draftOrder';
import { createErrorParamString } from './createErrorParamString';
import { useSaveNewAddress } from './useSaveNewAddress';

export const useNewBillingAddressScreenV2 = () => {
  const navigation = useNavigation();
  const { setBillingAddress } = useCheckout();
  const { countryCode, ...form } = useSaveNewAddress((address) => {
    // Saving can finish after the customer has moved on, so going back needs the focus; the
    // address is kept either way.
    if (navigation.isFocused()) navigation.goBack();
    setBillingAddress(address);
  });
  return {
    ...form,
    handleCancel: () => navigation.goBack(),
    handleSubmitPress: (errors: FieldErrors) =>
      void logAppEvent(EventType.CheckoutNewBillingAddressSaveClicked, {
        billingCountry: countryCode,
        errorMessage: createErrorParamString(errors),
      }),
  };
};
