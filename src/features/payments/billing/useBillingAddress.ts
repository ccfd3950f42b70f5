import { openCheckoutStep } from '../../../navigation/openCheckoutStep';
import { ERoute } from '../../../navigation/routes';
import { useGetCountries } from '../../addresses/useGetCountries';
import { useCheckout } from '../../checkout/draftOrder';
import { describeBillingAddress } from './describeBillingAddress';

export const useBillingAddress = () => {
  const { billingAddress, shippingAddress } = useCheckout().values;
  const { getCountryNameByCode } = useGetCountries();
  const address = billingAddress ?? shippingAddress;
  return {
    address: address && describeBillingAddress(address, getCountryNameByCode),
    isSameAsShipping: !billingAddress || billingAddress.id === shippingAddress?.id,
    handleSelectAddress: () => openCheckoutStep(ERoute.SELECT_BILLING_ADDRESS),
  };
};
