/*
 * Gives the services screen its descriptions, title, load state and retry from one of two sources.
 * With the second version enabled, they come from the customer's own profile; otherwise from
 * content shared by all customers, under the app's own title. Both sources end up in the same
 * shape, so the screen needn't know which one was used.
 */
import { useNavigation } from '@react-navigation/native';

import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useGetLoyaltyStaticContentQuery } from '../../data/commerce/operations';
import { useLanguage } from '../../i18n/useLanguage';
import { useTranslation } from '../../i18n/useTranslation';
import { useCountry } from '../../state/country';
import { useLoadFailure } from '../../ui/feedback/useLoadFailure';
import { useGetLoyaltyProfileV2 } from './profile/loyaltyProfileQueries';

/** Fetches the descriptions of the programme's services, which are the same for all customers. */
const useGetLoyaltyStaticContent = (options: { skip: boolean }) => {
  const { languageCode } = useLanguage();
  const { country } = useCountry();
  // `notifyOnNetworkStatusChange` makes the query report loading during a refetch too, so a retry
  // becomes visible.
  const query = useGetLoyaltyStaticContentQuery({
    ...options,
    variables: { languageCode, countryCode: country },
    notifyOnNetworkStatusChange: true,
  });
  const detailsOfService = query.data?.getStaticContent?.loyalty?.detailsOfService ?? undefined;
  // A skipped query has no descriptions either, but that doesn't count as missing.
  return { detailsOfService, ...useLoadFailure(query, !options.skip && !detailsOfService) };
};

export const useLoyaltyServicesScreen = () => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  const { isMobileLoyaltyV2Enabled } = useFeatureFlag();
  // Hooks can't be called conditionally, so both run on each render, and the opposite `skip`
  // values let only one of them fetch.
  const profile = useGetLoyaltyProfileV2({ skip: !isMobileLoyaltyV2Enabled });
  const content = useGetLoyaltyStaticContent({ skip: isMobileLoyaltyV2Enabled });
  const ownServices = profile.loyaltyProfile?.detailsOfService;
  const source = isMobileLoyaltyV2Enabled
    ? {
        detailsOfService: ownServices?.sections ?? undefined,
        pageTitle: ownServices?.pageTitle ?? undefined,
        isLoading: profile.isLoading,
        failure: profile.failure,
        retry: profile.retry,
      }
    : { ...content, pageTitle: t('loyaltyServices.navigationTitle') };

  // The last `isLoading` overrides the one from `source`: descriptions that are already known stay
  // visible during a refetch.
  return { ...source, navigation, t, isLoading: source.isLoading && !source.detailsOfService };
};
