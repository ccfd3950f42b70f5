import { useTranslation } from '../../i18n/useTranslation';
import { SelectAddressModal } from './SelectAddressModal';
import { useSelectBillingAddressScreenV2 } from './useSelectBillingAddressScreenV2';

export const SelectBillingAddressScreenV2 = () => {
  const { t } = useTranslation();
  const { items, handleBack, handleAddAddress } = useSelectBillingAddressScreenV2();
  return (
    <SelectAddressModal
      title={t('selectBillingAddress.title')}
      items={items}
      onBackPress={handleBack}
      onAddAddressPress={handleAddAddress}
    />
  );
};
