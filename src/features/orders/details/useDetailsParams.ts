import { useLanguage } from '../../../i18n/useLanguage';
import { useCustomer } from '../../../state/customer';
import { getOrderInfoParams } from '../getOrderInfoParams';

export type AskedRecord = { id: number | string | null; skip: boolean };

/** An order may have moved on since it was last seen: what is known of it counts once it is confirmed. */
export const useDetailsParams = <Identity extends object>(identity: Identity, skip: boolean) => {
  const { customerId } = useCustomer();
  const { languageCode } = useLanguage();
  return {
    ...getOrderInfoParams({ customerId, languageCode, skip }, identity),
    notifyOnNetworkStatusChange: true,
  };
};
