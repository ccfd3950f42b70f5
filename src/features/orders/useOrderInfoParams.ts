import { useLanguage } from '../../i18n/useLanguage';
import { useCustomer } from '../../state/customer';

type Request = { customerId?: number | null; languageCode: string; skip?: boolean };

const getOrderInfoParams = <Identity extends object>(
  { customerId, languageCode, skip = false }: Request,
  identity: Identity,
) => ({
  variables: { ...identity, customerId: customerId || 0, languageCode },
  fetchPolicy: 'cache-and-network' as const,
  skip,
});

/**
 * The options for fetching lists and details of orders and returns. Apollo returns cached data first, then
 * fetches it again.
 */
export const useOrderInfoParams = <Identity extends object>(identity: Identity, skip: boolean) => {
  const { customerId } = useCustomer();
  const { languageCode } = useLanguage();
  return getOrderInfoParams({ customerId, languageCode, skip }, identity);
};
