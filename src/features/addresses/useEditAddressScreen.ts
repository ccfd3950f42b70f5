import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { FieldErrors } from 'react-hook-form';

import { Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import type { EditAddressRouteParams } from '../../navigation/routeParams';
import { appAnalytics } from '../../telemetry/analytics/appAnalytics';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { useCloseForNextCustomer } from '../account/useCloseForNextCustomer';
import { useCheckout } from '../checkout/checkout';
import { useUpdateAddressV2 } from './addressChanges';
import { createErrorParamString } from './createErrorParamString';
import { type AddressFormValues, useAddressSelection } from './useAddressSelection';

export const useEditAddressScreen = ({
  address,
  defaultCountryOption,
  defaultStateOption,
}: EditAddressRouteParams) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  useCloseForNextCustomer();
  const { addNotification } = useNotification();
  const { shippingAddress, setShippingAddress } = useCheckout();
  // An incomplete address is validated at once, so the country and state are needed from the start.
  const { country, state, handleSelectionCallback, ...check } = useAddressSelection({
    country: defaultCountryOption,
    state: defaultStateOption,
  });
  const { updateAddress, isLoading } = useUpdateAddressV2({
    onSuccess(saved) {
      if (saved.id === shippingAddress?.id) {
        setShippingAddress(saved);
        void appAnalytics.setUserProperty('shipping_country', saved.countryCode);
      }
      navigation.goBack();
    },
  });

  const isInvalidAddress = !address.isValidAddress;
  const open = useEffectEvent(() => {
    void logAppEvent(EventType.EditShippingAddressViewed);
    if (isInvalidAddress) {
      addNotification(NotificationsKey.ADDRESS_INVALID, {
        variant: Variant.ERROR,
        message: t('addressController.errorIncomplete'),
        ctaTitle: t('toast.dismiss'),
        isNotice: true,
      });
    }
  });
  useEffect(() => open(), []);

  return {
    isInvalidAddress,
    defaultValues: {
      ...address,
      phone: address.phone ?? '',
      defaultShipping: address.defaultShipping ?? false,
    },
    isLoading,
    ...check,
    placeProps: {
      defaultCountryOption,
      defaultStateOption,
      countryStateSelectionCallback: handleSelectionCallback,
    },
    save: (values: AddressFormValues) =>
      void updateAddress(address.id, {
        ...address,
        ...values,
        countryCode: (country ?? defaultCountryOption).id.toUpperCase(),
        stateCode: state?.id ?? '',
      }),
    handleCancel: () => navigation.goBack(),
    handleSubmitPress: (errors: FieldErrors) =>
      void logAppEvent(EventType.CheckoutEditShippingAddressClicked, {
        button: 'Save Address',
        shippingCountry: (country ?? defaultCountryOption).id,
        errorMessage: createErrorParamString(errors),
      }),
  };
};
