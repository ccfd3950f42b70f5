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
import { useLoadFailure } from '../../../ui/feedback/useLoadFailure';

/** The options that both versions of the query share. Without a customer, no request is sent. */
const useProfileQueryOptions = ({ skip = false } = {}) => {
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
    void logAppEvent(EventType.KorvelPlusUserProperties, {
      levelId: profile?.levelId,
      activePoints: active,
      pendingPoints: pending,
    });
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

/**
 * Fetches the loyalty profile with the first version of the query. The profile is null if the customer isn't a
 * member of the programme.
 */
export const useGetLoyaltyProfile = (options?: { skip: boolean }) => {
  const reportProfile = useReportProfile();
  const queryOptions = useProfileQueryOptions(options);
  const query = useGetLoyaltyProfileQuery({
    ...queryOptions,
    onCompleted: ({ getLoyaltyProfile }) => reportProfile(getLoyaltyProfile),
  });
  const loyaltyProfile = query.data?.getLoyaltyProfile;
  const isMissing = !queryOptions.skip && loyaltyProfile === undefined;
  return { loyaltyProfile, ...useLoadFailure(query, isMissing) };
};

/**
 * Fetches the loyalty profile with the second version of the query. This profile also has the programme's own
 * texts and links, and the descriptions of its services.
 */
export const useGetLoyaltyProfileV2 = (options?: { skip: boolean }) => {
  const reportProfile = useReportProfile();
  const queryOptions = useProfileQueryOptions(options);
  const query = useGetLoyaltyProfileV2Query({
    ...queryOptions,
    onCompleted: ({ getLoyaltyProfileV2 }) => reportProfile(getLoyaltyProfileV2),
  });
  const loyaltyProfile = query.data?.getLoyaltyProfileV2;
  const isMissing = !queryOptions.skip && loyaltyProfile === undefined;
  return { loyaltyProfile, ...useLoadFailure(query, isMissing) };
};
