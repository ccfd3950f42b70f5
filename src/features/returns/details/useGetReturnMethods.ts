import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { useGetReturnMethodsQuery } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';

type Parcel = {
  /** Where it is sent from. */
  countryCode?: string;
  currencyCode: string;
  orderDate: string;
};

/** How a parcel can travel back to the shop. */
export const useGetReturnMethods = ({ countryCode = '', currencyCode, orderDate }: Parcel) => {
  const { languageCode } = useLanguage();
  const { isMobileReturnMethodsEnabled } = useFeatureFlag();
  const { data, loading } = useGetReturnMethodsQuery({
    variables: { languageCode, countryCode, currencyCode, orderDate },
    skip: !isMobileReturnMethodsEnabled || !countryCode || !currencyCode || !orderDate,
  });
  return { returnMethods: data?.getReturnMethods ?? [], loading };
};
