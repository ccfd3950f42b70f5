import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { Form } from '../../ui/forms/Form';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { BaseAddressInputs } from './BaseAddressInputs';
import { useNewBillingAddressScreenV2 } from './useNewBillingAddressScreenV2';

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
