import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { FieldErrors } from 'react-hook-form';

import { useTranslation } from '../../i18n/useTranslation';
import { appAnalytics } from '../../telemetry/analytics/appAnalytics';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { createStyles } from '../../ui/createStyles';
import { Form } from '../../ui/forms/Form';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { appTestIDs } from '../../ui/testIDs';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useCheckoutTime } from '../checkout/checkoutTime';
import { useCheckout } from '../checkout/draftOrder';
import { BaseAddressInputs } from './BaseAddressInputs';
import { createErrorParamString } from './createErrorParamString';
import { useSaveNewAddress } from './useSaveNewAddress';

const useNewAddressScreen = () => {
  const navigation = useNavigation();
  const { setShippingAddress } = useCheckout();
  const { setAddressTimeEnded } = useCheckoutTime();
  useEffect(() => void logAppEvent(EventType.NewShippingAddressViewed), []);

  const handleCancel = () => {
    setAddressTimeEnded();
    // Android's back key works while an address is being saved, too.
    if (navigation.isFocused()) navigation.goBack();
  };
  const { countryCode, ...form } = useSaveNewAddress((address) => {
    handleCancel();
    setShippingAddress(address);
    void appAnalytics.setUserProperty('shipping_country', address.countryCode);
  });
  return {
    ...form,
    handleCancel,
    handleSubmitPress: (errors: FieldErrors) =>
      void logAppEvent(
        EventType.CheckoutNewShippingAddressClicked,
        'Save Address',
        countryCode,
        createErrorParamString(errors),
      ),
  };
};

export const NewAddressScreen = () => {
  const { t } = useTranslation();
  const { save, isLoading, validationSchema, placeProps, handleCancel, handleSubmitPress } =
    useNewAddressScreen();
  const ids = appTestIDs.ShippingAddress;
  return (
    <ModalWrapper
      title={t('addShippingAddress.navigationTitle')}
      headerProps={{
        leftButton: {
          label: t('header.cancel'),
          onPress: handleCancel,
          testID: ids.cancelButton,
        },
      }}
      notificationsKey={NotificationsKey.NEW_SHIPPING_ADDRESS}
      loading={isLoading}
    >
      <Form
        validationSchema={validationSchema}
        onSubmit={save}
        onSubmitButtonPressCallback={handleSubmitPress}
        submitTitle={t('addShippingAddress.addButtonTitle')}
        submitTestID={ids.saveButton}
        avoidKeyboard
        useKeyboardAvoidingView={false}
        style={styles.form}
      >
        <BaseAddressInputs {...placeProps} enableDefaultShipping />
      </Form>
    </ModalWrapper>
  );
};

const styles = createStyles({ form: { marginTop: '$unit * 4' } });
