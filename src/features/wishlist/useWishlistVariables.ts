import type { GetWishListQueryVariables } from '../../data/commerce/generated';
import { useLanguage } from '../../i18n/useLanguage';
import { useCountry } from '../../state/country';
import { useCustomer } from '../../state/customer';

/** What the wishlist is asked with; a guest's customer id is 0. */
export const useWishlistVariables = (): GetWishListQueryVariables => {
  const { languageCode } = useLanguage();
  const { country } = useCountry();
  const { customerId } = useCustomer();
  return { languageCode, country, customerId: customerId ?? 0 };
};
