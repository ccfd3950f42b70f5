import { useAskedAgain } from '../../../base/useAskedAgain';
import { useGetLoyaltyProfileV2Query } from '../../../data/commerce/operations';
import { useProfileQuestion } from './useProfileQuestion';
import { useReportProfile } from './useReportProfile';

/** The profile with the programme's own texts, its details of service and its links. */
export const useGetLoyaltyProfileV2 = (options?: { skip: boolean }) => {
  const reportProfile = useReportProfile();
  const query = useGetLoyaltyProfileV2Query({
    ...useProfileQuestion(options),
    onCompleted: ({ getLoyaltyProfileV2 }) => reportProfile(getLoyaltyProfileV2),
  });
  // Without it the programme is nowhere to be seen.
  useAskedAgain(query);
  return {
    loyaltyProfile: query.data?.getLoyaltyProfileV2 ?? undefined,
    isAnswered: query.data !== undefined,
    isLoading: query.loading,
    error: query.error,
    refetchLoyaltyProfile: query.refetch,
  };
};
