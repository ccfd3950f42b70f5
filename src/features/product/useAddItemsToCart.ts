import { ELogsPhase } from '../../base/logs/logNames';
import { logDDInfo } from '../../base/logs/logs';
import { useOneAtATime } from '../../base/useOneAtATime';
import { REFETCH_CART_ERROR_CODE } from '../../data/errors/orderErrors';
import type { SizeDetail } from '../../data/sizes/parseVariantSizes';
import { useTranslation } from '../../i18n/useTranslation';
import { useStorage } from '../../state/storage';
import { useCart } from '../bag/cart';
import { isCartForgotten } from '../bag/isCartForgotten';

type AddToCartHandlers = {
  /** Once the server has the size in the bag. */
  onSuccess: (size: SizeDetail) => void;
  /**
   * Given a message for the customer, what the request failed with, or `REFETCH_CART_ERROR_CODE`: the bag
   * had to be loaded anew, and what was to be added has to be added again.
   */
  onError: (error: unknown, size: SizeDetail) => void;
};

export const useAddItemsToCart = ({ onSuccess, onError }: AddToCartHandlers) => {
  const { t } = useTranslation();
  const { cartToken } = useStorage();
  const { cart, addToCart, refetch } = useCart();
  const { run, isLoading } = useOneAtATime();

  const recover = async (message: string) => {
    logDDInfo(message, { phase: ELogsPhase.CART });
    await refetch();
    return REFETCH_CART_ERROR_CODE;
  };

  const explain = (failure: unknown) => {
    if (!isCartForgotten(failure)) throw failure;
    return recover('Tried to add Item to Cart but cart token is invalid');
  };

  /** Puts the size into the bag, or gives the reason why it isn't there. */
  const add = async (sku: string): Promise<unknown> => {
    if (!cart?.token && !cartToken) {
      return recover('Tried to add Item to Cart but no cart token available');
    }
    const changed = await addToCart(sku);
    const isInBag = changed?.items.some((item) => item?.size.sku === sku);
    return isInBag ? undefined : t('error.unavailableItem');
  };

  const addItemsToCart = async (size: SizeDetail) => {
    const outcome = await run(async () => ({
      failure: await add(size.sku)
        .catch(explain)
        .catch((error: unknown) => error),
    }));
    if (!outcome) return;
    if (outcome.failure === undefined) onSuccess(size);
    else onError(outcome.failure, size);
  };

  return { addItemsToCart, isLoading };
};
