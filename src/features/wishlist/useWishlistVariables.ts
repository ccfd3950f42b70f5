import type { GetWishListQueryVariables } from '../../data/commerce/generated';
import { useLanguage } from '../../i18n/useLanguage';
import { useCountry } from '../../state/country';
import { useCustomer } from '../../state/customer';
import { useCheckout } from '../checkout/checkout';

/** What the wishlist is asked with; a guest's customer id is 0. */
export const useWishlistVariables = (): GetWishListQueryVariables => {
  const { languageCode } = useLanguage();
  const { country } = useCountry();
  const { customerId } = useCustomer();
  return { languageCode, country, customerId: customerId ?? 0 };
};

/** The country that changes of the wishlist are sent for. */
export const useShippingCountry = (): string => {
  const { country } = useCountry();
  const { shippingAddress } = useCheckout();
  return shippingAddress?.countryCode ?? country;
};
