import type { GetWishListQueryVariables } from '../../data/commerce/generated';
import { useLanguage } from '../../i18n/useLanguage';
import { useCountry } from '../../state/country';
import { useCustomer } from '../../state/customer';
import { useCheckout } from '../checkout/checkout';

/** The variables of the wishlist query. A guest's `customerId` is 0. */
export const useWishlistVariables = (): GetWishListQueryVariables => {
  const { languageCode } = useLanguage();
  const { country } = useCountry();
  const { customerId } = useCustomer();
  return { languageCode, country, customerId: customerId ?? 0 };
};

/** The country to send with mutations of the wishlist. */
export const useShippingCountry = (): string => {
  const { country } = useCountry();
  const { shippingAddress } = useCheckout();
  return shippingAddress?.countryCode ?? country;
};
