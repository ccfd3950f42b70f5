import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useCountry } from '../../state/country';
import { useCustomer } from '../../state/customer';
import { useSalesInfo } from '../../state/salesInfo';
import type { Shopper } from './productClauses';

export const useShopper = (): Shopper => {
  const { country } = useCountry();
  const { customerPrivateSaleTags } = useCustomer();
  const { isUserEligibleForPrivateSales } = useSalesInfo();
  const { isMobileSilentSaleEnabled } = useFeatureFlag();
  return {
    country,
    privateSaleTags: isUserEligibleForPrivateSales ? customerPrivateSaleTags : [],
    isSaleSilent: isMobileSilentSaleEnabled,
  };
};
