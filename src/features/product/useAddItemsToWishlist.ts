import { useRef } from 'react';

import { useAddToWishlistMutation } from '../../data/commerce/operations';
import type { SizeDetail } from '../../data/sizes/parseVariantSizes';
import { useLanguage } from '../../i18n/useLanguage';
import { sendChange } from '../../session/sendChange';
import { useCustomer } from '../../state/customer';
import { useShippingCountry } from '../bag/shippingCountry';
import { refreshWishlist } from '../wishlist/refreshWishlist';
import { useWishlistVariables } from '../wishlist/useWishlistVariables';

type AddToWishlistHandlers = {
  onSuccess: (size: SizeDetail) => void;
  onError: (error: unknown, size: SizeDetail) => void;
};

export const useAddItemsToWishlist = ({ onSuccess, onError }: AddToWishlistHandlers) => {
  const { languageCode } = useLanguage();
  const { customerId: knownCustomerId } = useCustomer();
  const countryCode = useShippingCountry();
  const [mutate, { loading }] = useAddToWishlistMutation();
  const wishlistVariables = useWishlistVariables();
  const isAdding = useRef(false);

  /** Whoever has just logged in is known to the caller before anybody else. */
  const addItemsToWishlist = async (size: SizeDetail, newCustomerId?: number) => {
    const customerId = knownCustomerId || newCustomerId;
    if (!customerId || isAdding.current) return;
    isAdding.current = true;
    const variables = { languageCode, countryCode, customerId, skus: [size.sku] };
    await sendChange({ send: () => mutate({ variables }) })
      .finally(() => {
        isAdding.current = false;
        void refreshWishlist({ ...wishlistVariables, customerId });
      })
      .then(
        () => onSuccess(size),
        (error: unknown) => onError(error, size),
      );
  };

  return { addItemsToWishlist, isLoading: loading };
};
