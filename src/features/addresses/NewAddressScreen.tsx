import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { Form } from '../../ui/forms/Form';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { appTestIDs } from '../../ui/testIDs';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { BaseAddressInputs } from './BaseAddressInputs';
import { useNewAddressScreen } from './useNewAddressScreen';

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
