import { CombinedGraphQLErrors } from '@apollo/client';
import { useRef } from 'react';

import { deleteFromApolloCache } from '../../data/cache/deleteFromApolloCache';
import { getClients } from '../../data/clients/getClients';
import type { CartFragment } from '../../data/commerce/generated';
import { useAddItemsToCartMutation } from '../../data/commerce/operations';
import { EErrorTypes } from '../../data/errors/errorTypes';
import { isLostAnswer } from '../../data/errors/lostAnswer';
import type { SizeDetail } from '../../data/sizes/parseVariantSizes';
import { useLanguage } from '../../i18n/useLanguage';
import { useTranslation } from '../../i18n/useTranslation';
import { useStorage } from '../../state/storage';
import { fieldAt } from '../../telemetry/fields';
import { ELogsPhase } from '../../telemetry/logNames';
import { logDDInfo } from '../../telemetry/logs';
import { useCart, useCartCountry } from '../bag/cart';

/** The bag had to be loaded anew: what was to be added has to be added again. */
export const REFETCH_CART_ERROR_CODE = '500001';

export type AddToCartHandlers = {
  /** Once the server has the size in the bag. */
  onSuccess: (size: SizeDetail) => void;
  /** Given a message for the customer, the code above or what the request failed with. */
  onError: (error: unknown, size: SizeDetail) => void;
};

const isTokenRejected = (failure: unknown): boolean => {
  const [error] = CombinedGraphQLErrors.is(failure) ? failure.errors : [];
  const errorType = fieldAt(error, 'errorType') ?? fieldAt(error, 'extensions', 'errorType');
  return errorType === EErrorTypes.NOT_FOUND;
};

const countOf = (cart: Pick<CartFragment, 'items'> | null | undefined, sku: string): number =>
  (cart?.items ?? []).filter((item) => item?.size.sku === sku).length;

export const useAddItemsToCart = ({ onSuccess, onError }: AddToCartHandlers) => {
  const { t } = useTranslation();
  const { languageCode } = useLanguage();
  const { cartToken } = useStorage();
  const { cart, setCart, refetch } = useCart();
  const countryCode = useCartCountry();
  const [mutate, { loading }] = useAddItemsToCartMutation();
  // Two taps of one frame come before the button is drawn anew.
  const isAdding = useRef(false);

  const recover = async (message: string, size: SizeDetail) => {
    logDDInfo(message, { phase: ELogsPhase.CART });
    try {
      await refetch();
    } catch (error) {
      onError(error, size);
      return;
    }
    onError(REFETCH_CART_ERROR_CODE, size);
  };

  /** Without the server's word the size may be in the bag all the same. */
  const isAddedAllTheSame = async (sku: string) => {
    try {
      return countOf(await refetch(), sku) > countOf(cart, sku);
    } catch {
      return false;
    }
  };

  const send = async (token: string, sku: string) => {
    const variables = { languageCode, countryCode, token, shippingTotal: 0, skus: [sku] };
    const { data } = await mutate({ variables });
    return data?.addItemsToCartV2;
  };

  const add = async (size: SizeDetail) => {
    const token = cart?.token || cartToken;
    if (!token) {
      await recover('Tried to add Item to Cart but no cart token available', size);
      return;
    }
    try {
      const changed = await send(token, size.sku);
      setCart(changed);
      if (countOf(changed, size.sku) === 0) {
        onError(t('error.unavailableItem'), size);
        return;
      }
    } catch (error) {
      if (isTokenRejected(error)) {
        await recover('Tried to add Item to Cart but cart token is invalid', size);
        return;
      }
      if (!isLostAnswer(error) || !(await isAddedAllTheSame(size.sku))) {
        onError(error, size);
        return;
      }
    }
    onSuccess(size);
    // The client that is there now: another one may have taken over since the press.
    const { appSyncClient } = getClients();
    if (appSyncClient) deleteFromApolloCache(appSyncClient.cache, 'Cart');
  };

  const addItemsToCart = (size: SizeDetail) => {
    if (isAdding.current) return;
    isAdding.current = true;
    void add(size).finally(() => {
      isAdding.current = false;
    });
  };

  return { addItemsToCart, isLoading: loading };
};
