import { useOneAtATime } from '../../base/useOneAtATime';
import { useAddToWishlistMutation } from '../../data/commerce/operations';
import type { SizeDetail } from '../../data/sizes/parseVariantSizes';
import { useLanguage } from '../../i18n/useLanguage';
import { sendChange } from '../../session/sendChange';
import { useCustomer } from '../../state/customer';
import { useShippingCountry } from '../bag/shippingCountry';
import { readWishes } from '../wishlist/readWishes';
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
  const [mutate] = useAddToWishlistMutation();
  const wishlistVariables = useWishlistVariables();
  const { run, isLoading } = useOneAtATime();

  /** Whoever has just logged in is known to the caller before anybody else. */
  const addItemsToWishlist = async (size: SizeDetail, newCustomerId?: number) => {
    const customerId = knownCustomerId || newCustomerId;
    if (!customerId) return;
    const wishlist = { ...wishlistVariables, customerId };
    const variables = { languageCode, countryCode, customerId, skus: [size.sku] };
    await run(() =>
      sendChange({
        name: `put ${size.sku} on the wishlist of ${customerId}`,
        send: async () => (await mutate({ variables })).data?.addItemsToWishList && 'added',
        lookUp: async () => ((await readWishes(wishlist)).includes(size.sku) ? 'added' : undefined),
      }).finally(() => void refreshWishlist(wishlist)),
    ).then(
      (answer) => answer && onSuccess(size),
      (error: unknown) => onError(error, size),
    );
  };

  return { addItemsToWishlist, isLoading };
};
