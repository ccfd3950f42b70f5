import { useAskedAgain } from '../../../base/useAskedAgain';
import { useGetLoyaltyProfileQuery } from '../../../data/commerce/operations';
import { useProfileQuestion } from './useProfileQuestion';
import { useReportProfile } from './useReportProfile';

/** The profile as the first generation of the programme knows it. */
export const useGetLoyaltyProfile = (options?: { skip: boolean }) => {
  const reportProfile = useReportProfile();
  const query = useGetLoyaltyProfileQuery({
    ...useProfileQuestion(options),
    onCompleted: ({ getLoyaltyProfile }) => reportProfile(getLoyaltyProfile),
  });
  // Without it the programme is nowhere to be seen.
  useAskedAgain(query);
  return {
    loyaltyProfile: query.data?.getLoyaltyProfile ?? undefined,
    isAnswered: query.data !== undefined,
    isLoading: query.loading,
    error: query.error,
    refetchLoyaltyProfile: query.refetch,
  };
};
