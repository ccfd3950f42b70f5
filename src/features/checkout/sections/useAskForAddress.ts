import { openCheckoutStep } from '../../../navigation/openCheckoutStep';
import { ERoute } from '../../../navigation/routes';
import { clock } from '../../../platform/clock';
import { useGetAddresses } from '../../addresses/savedAddresses';
import { useCheckoutTime } from '../checkoutTime';

/** Opens the address selection. The delivery and payment sections also open it if the address is missing. */
export const useAskForAddress = () => {
  const { setAddressTimeStarted } = useCheckoutTime();
  const { addresses } = useGetAddresses();
  return () => {
    setAddressTimeStarted(clock.now());
    openCheckoutStep(
      addresses?.length ? ERoute.SELECT_SHIPPING_ADDRESS : ERoute.NEW_SHIPPING_ADDRESS,
    );
  };
};
