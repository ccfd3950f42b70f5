import type { ReactNode } from 'react';

import { createContext } from '../base/createContext';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { useStoredState } from '../base/storage/storedState';
import { useStableList } from '../base/useStableList';
import { parseRecentlyViewedProductsIds, withViewedProduct } from './viewedProducts';

type RecentlyViewedProductsState = {
  /** Newest first; empty while there are too few to show. */
  recentlyViewedProductsIds: readonly number[];
  addViewedProduct: (productId: number) => void;
};

const { Provider, useContext } = createContext<RecentlyViewedProductsState>();

export const useRecentlyViewedProducts = useContext;

const useRecentlyViewedProductsState = (): RecentlyViewedProductsState => {
  const [viewed, setViewed] = useStoredState(ELocalStorageKey.PRODUCTS_VIEWED);
  return {
    recentlyViewedProductsIds: useStableList(parseRecentlyViewedProductsIds(viewed)),
    addViewedProduct: (productId) => setViewed((current) => withViewedProduct(current, productId)),
  };
};

export function RecentlyViewedProductsProvider({ children }: { children: ReactNode }) {
  return <Provider value={useRecentlyViewedProductsState()}>{children}</Provider>;
}
