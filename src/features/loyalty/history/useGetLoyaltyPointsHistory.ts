import { useGetLoyaltyPointsHistoryQuery } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCustomer } from '../../../state/customer';

export const useGetLoyaltyPointsHistory = () => {
  const customerId = useCustomer().customerId ?? 0;
  const { languageCode } = useLanguage();
  const { data, loading, error, refetch } = useGetLoyaltyPointsHistoryQuery({
    variables: { customerId, languageCode },
    skip: !customerId,
    notifyOnNetworkStatusChange: true,
  });
  const loyaltyPointsActivities = data?.getLoyaltyPointsHistory ?? undefined;
  return {
    loyaltyPointsActivities,
    isLoading: loading,
    /** Nobody's history can't fail. */
    hasFailed: customerId > 0 && !loading && !loyaltyPointsActivities,
    error,
    refetch,
  };
};
