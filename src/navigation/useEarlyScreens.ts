import { useEffect } from 'react';

import { firstPicture } from '../features/home/firstPicture';
import { overlayScreens, tabScreens } from './lateScreens';
import { ERoute } from './routes';

/**
 * Where most customers go from the home page: the modules load as soon as it has a picture, so that
 * the screens are there when they are opened.
 */
export const useEarlyScreens = (): void =>
  useEffect(() => {
    const preload = () => {
      void overlayScreens[ERoute.SEARCH].preload();
      void overlayScreens[ERoute.BAG].preload();
      void tabScreens[ERoute.PRODUCT_LISTING].preload();
      void tabScreens[ERoute.PRODUCT_DETAIL].preload();
    };
    if (firstPicture.hasArrived()) preload();
    return firstPicture.subscribe(preload);
  }, []);
