/*
 * Lets the customer correct a shipping address during checkout. The route's parameters go to
 * `useEditAddressScreen`, which returns the initial values, the validation and the handlers; the
 * screen only connects these to the modal and the form.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';

import { useTranslation } from '../../i18n/useTranslation';
import type { DraftOrderParams } from '../../navigation/routeParams';
import type { ERoute } from '../../navigation/routes';
import { createStyles } from '../../ui/createStyles';
import { Form } from '../../ui/forms/Form';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { BaseAddressInputs } from './BaseAddressInputs';
import { useEditAddressScreen } from './useEditAddressScreen';

export const EditAddressScreen = () => {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<DraftOrderParams, typeof ERoute.EDIT_ADDRESS>>();
  // `isInvalidAddress` has two effects: the modal gets the channel for notifications about invalid
  // addresses, and the form validates as soon as it loads, so the customer sees what to correct
  // before typing. For other addresses, the modal gets no channel and validation doesn't start on
  // load.
  const {
    isInvalidAddress,
    defaultValues,
    save,
    isLoading,
    validationSchema,
    placeProps,
    handleCancel,
    handleSubmitPress,
  } = useEditAddressScreen(params);
  return (
    <ModalWrapper
      title={t('editAddressController.editShipping')}
      headerProps={{ leftButton: { label: t('header.cancel'), onPress: handleCancel } }}
      notificationsKey={isInvalidAddress ? NotificationsKey.ADDRESS_INVALID : undefined}
      loading={isLoading}
    >
      <Form
        defaultValues={defaultValues}
        validationSchema={validationSchema}
        validateOnLoad={isInvalidAddress}
        onSubmit={save}
        onSubmitButtonPressCallback={handleSubmitPress}
        submitTitle={t('editAddressController.saveAddress')}
        avoidKeyboard
        useKeyboardAvoidingView={false}
        style={styles.form}
      >
        <BaseAddressInputs {...placeProps} enableDefaultShipping />
      </Form>
    </ModalWrapper>
  );
};

/**
 * The same top margin as the shipping variant of `AddressFormModal`.
 */
const styles = createStyles({ form: { marginTop: '$unit * 4' } });
