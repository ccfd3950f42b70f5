/*
 * Shows the saved addresses in the shared modal, so that the customer can pick one for shipping.
 * The rows, the loading state and the handlers come from the hook.
 */
import { useTranslation } from '../../i18n/useTranslation';
import { SelectAddressModal } from './SelectAddressModal';
import { useSelectShippingAddressScreen } from './useSelectShippingAddressScreen';

export const SelectShippingAddressScreen = () => {
  const { t } = useTranslation();
  const { items, isLoading, handleBack, handleAddAddress } = useSelectShippingAddressScreen();
  return (
    <SelectAddressModal
      title={t('selectAddress.selectShippingAddress')}
      items={items}
      isLoading={isLoading}
      onBackPress={handleBack}
      onAddAddressPress={handleAddAddress}
    />
  );
};
