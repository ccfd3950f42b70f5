import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useGQLIncludeLanguages } from '../../i18n/useGQLIncludeLanguages';
import { useLanguage } from '../../i18n/useLanguage';
import { useCountry } from '../../state/country';
import { useCustomer } from '../../state/customer';
import { useSalesInfo } from '../../state/salesInfo';

export type Shopper = {
  country: string;
  language: string;
  languageSelector: string[];
  customerId: number;
  /** The tags of all private sales that the customer is invited to. */
  privateSaleTags: readonly string[];
  /** One of these private sales is open now. */
  isEligibleForPrivateSales: boolean;
  /** True if products on sale appear only in the listings of the sale. */
  isSaleSilent: boolean;
};

/** The customer's data that the servers need to list products. */
export const useShopper = (): Shopper => {
  const { country } = useCountry();
  const { language } = useLanguage();
  const { languageSelector } = useGQLIncludeLanguages();
  const { customerId, customerPrivateSaleTags } = useCustomer();
  const { isUserEligibleForPrivateSales } = useSalesInfo();
  const { isMobileSilentSaleEnabled } = useFeatureFlag();
  return {
    country,
    language,
    languageSelector,
    customerId: customerId ?? 0,
    privateSaleTags: customerPrivateSaleTags,
    isEligibleForPrivateSales: Boolean(isUserEligibleForPrivateSales),
    isSaleSilent: isMobileSilentSaleEnabled,
  };
};
