import { useNavigation } from '@react-navigation/native';
import type { FieldErrors } from 'react-hook-form';

import { useTranslation } from '../../i18n/useTranslation';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { createStyles } from '../../ui/createStyles';
import { Form } from '../../ui/forms/Form';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useCheckout } from '../checkout/draftOrder';
import { BaseAddressInputs } from './BaseAddressInputs';
import { createErrorParamString } from './createErrorParamString';
import { useSaveNewAddress } from './useSaveNewAddress';

const useNewBillingAddressScreenV2 = () => {
  const navigation = useNavigation();
  const { setBillingAddress } = useCheckout();
  const { countryCode, ...form } = useSaveNewAddress((address) => {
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

export const NewBillingAddressScreenV2 = () => {
  const { t } = useTranslation();
  const { save, isLoading, validationSchema, placeProps, handleCancel, handleSubmitPress } =
    useNewBillingAddressScreenV2();
  return (
    <ModalWrapper
      title={t('addBillingAddress.navigationTitle')}
      headerProps={{ leftButton: { label: t('header.cancel'), onPress: handleCancel } }}
      notificationsKey={NotificationsKey.NEW_SHIPPING_ADDRESS}
      loading={isLoading}
    >
      <Form
        validationSchema={validationSchema}
        onSubmit={save}
        onSubmitButtonPressCallback={handleSubmitPress}
        submitTitle={t('addBillingAddress.addButtonTitle')}
        avoidKeyboard
        useKeyboardAvoidingView={false}
        style={styles.form}
      >
        <BaseAddressInputs {...placeProps} />
      </Form>
    </ModalWrapper>
  );
};

const styles = createStyles({ form: { marginTop: '$unit * 2' } });
