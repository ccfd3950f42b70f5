import { useGetLoyaltyProfileQuery } from '../../../data/commerce/operations';
import { useProfileQuestion } from './useProfileQuestion';
import { useReportProfile } from './useReportProfile';

/** The profile as the first generation of the programme knows it. */
export const useGetLoyaltyProfile = (options?: { skip: boolean }) => {
  const reportProfile = useReportProfile();
  const { data, loading, refetch } = useGetLoyaltyProfileQuery({
    ...useProfileQuestion(options),
    onCompleted: ({ getLoyaltyProfile }) => reportProfile(getLoyaltyProfile),
  });
  return {
    loyaltyProfile: data?.getLoyaltyProfile ?? undefined,
    isLoading: loading,
    refetchLoyaltyProfile: refetch,
  };
};
