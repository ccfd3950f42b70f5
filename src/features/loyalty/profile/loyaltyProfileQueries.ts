import { useAskedAgain } from '../../../base/useAskedAgain';
import {
  useGetLoyaltyProfileQuery,
  useGetLoyaltyProfileV2Query,
} from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCountry } from '../../../state/country';
import { useCustomer } from '../../../state/customer';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';

/** The request for a profile, the same in both generations. Without a customer none is sent. */
const useProfileQuestion = ({ skip = false } = {}) => {
  const customerId = useCustomer().customerId ?? 0;
  const { languageCode } = useLanguage();
  const { country } = useCountry();
  return {
    variables: { customerId, languageCode, countryCode: country },
    skip: skip || !customerId,
    notifyOnNetworkStatusChange: true,
  };
};

type Standing = {
  levelId: string | null;
  points: { active: number | null; pending: number | null } | null;
};

/** Reports the customer's level and points to analytics and the engagement platform. */
const useReportProfile = () => {
  const { sendBrazeEvent } = useBraze();
  return (profile: Standing | null) => {
    const { active, pending } = profile?.points ?? {};
    void logAppEvent(EventType.KorvelPlusUserProperties, profile?.levelId, active, pending);
    sendBrazeEvent({
      name: BrazeEventName.korvelPlusUserProperties,
      properties: {
        [BrazePropertyKeys.KorvelPlusTierLevel]: profile?.levelId || '0',
        [BrazePropertyKeys.KorvelPlusPoints]: active ?? 0,
        [BrazePropertyKeys.KorvelPlusPointsPending]: pending ?? 0,
      },
    });
  };
};

type ProfileQuery = {
  data?: object;
  loading: boolean;
  error?: unknown;
  refetch: () => Promise<unknown>;
};

const useProfileAnswer = <Profile>(query: ProfileQuery, profile: Profile | null | undefined) => {
  // Without a profile the programme is nowhere to be seen.
  useAskedAgain(query);
  return {
    loyaltyProfile: profile ?? undefined,
    isAnswered: query.data !== undefined,
    isLoading: query.loading,
    error: query.error,
    refetchLoyaltyProfile: query.refetch,
  };
};

/** The profile as the first generation of the programme knows it. */
export const useGetLoyaltyProfile = (options?: { skip: boolean }) => {
  const reportProfile = useReportProfile();
  const query = useGetLoyaltyProfileQuery({
    ...useProfileQuestion(options),
    onCompleted: ({ getLoyaltyProfile }) => reportProfile(getLoyaltyProfile),
  });
  return useProfileAnswer(query, query.data?.getLoyaltyProfile);
};

/** The profile with the programme's own texts, its details of service and its links. */
export const useGetLoyaltyProfileV2 = (options?: { skip: boolean }) => {
  const reportProfile = useReportProfile();
  const query = useGetLoyaltyProfileV2Query({
    ...useProfileQuestion(options),
    onCompleted: ({ getLoyaltyProfileV2 }) => reportProfile(getLoyaltyProfileV2),
  });
  return useProfileAnswer(query, query.data?.getLoyaltyProfileV2);
};
