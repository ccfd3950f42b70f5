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
  /** Of all private sales that the customer is invited to. */
  privateSaleTags: readonly string[];
  /** One of them is open now. */
  isEligibleForPrivateSales: boolean;
  /** A running sale that only its own listings show. */
  isSaleSilent: boolean;
};

/** What the servers need to know of who asks for products. */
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
