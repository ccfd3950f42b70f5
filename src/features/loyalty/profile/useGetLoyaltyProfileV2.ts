import { useGetLoyaltyProfileV2Query } from '../../../data/commerce/operations';
import { useProfileQuestion } from './useProfileQuestion';
import { useReportProfile } from './useReportProfile';

/** The profile with the programme's own texts, its details of service and its links. */
export const useGetLoyaltyProfileV2 = (options?: { skip: boolean }) => {
  const reportProfile = useReportProfile();
  const { data, loading, refetch } = useGetLoyaltyProfileV2Query({
    ...useProfileQuestion(options),
    onCompleted: ({ getLoyaltyProfileV2 }) => reportProfile(getLoyaltyProfileV2),
  });
  return {
    loyaltyProfile: data?.getLoyaltyProfileV2 ?? undefined,
    isLoading: loading,
    refetchLoyaltyProfile: refetch,
  };
};
