import { type RouteProp, useRoute } from '@react-navigation/native';

import { useTranslation } from '../../i18n/useTranslation';
import type { DraftOrderParams } from '../../navigation/routeParams';
import type { ERoute } from '../../navigation/routes';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { AddressFormModal } from './AddressFormModal';
import { useEditAddressScreen } from './useEditAddressScreen';

export const EditAddressScreen = () => {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<DraftOrderParams, typeof ERoute.EDIT_ADDRESS>>();
  const { isInvalidAddress, ...form } = useEditAddressScreen(params);
  return (
    <AddressFormModal
      {...form}
      kind="shipping"
      title={t('editAddressController.editShipping')}
      notificationsKey={isInvalidAddress ? NotificationsKey.ADDRESS_INVALID : undefined}
      validateOnLoad={isInvalidAddress}
      submitTitle={t('editAddressController.saveAddress')}
    />
  );
};
