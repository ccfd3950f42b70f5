import { useEffect, useRef } from 'react';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { useFeatureFlag } from '../../base/settings/featureFlags';
import { EImageVariant } from '../../ui/images/imageVariants';
import { getImageDimensions } from '../../ui/products/getImageDimensions';
import { styleVariables } from '../../ui/styleVariables';

const { $unit, $containerPadding, $gridGutterHalf } = styleVariables;

/** The space right of the list, in addition to the padding of its container. */
export const listMarginRight = $containerPadding * 0.3;

/** The size of the grid's cells. All have the same height, so that no row has to be measured. */
export const useProductGrid = (isTwoColumnEnabled: boolean) => {
  const { isTwoColumnPLPImageVariantEnabled } = useFeatureFlag();
  const { width: windowWidth } = useSafeAreaFrame();
  const numColumns = isTwoColumnEnabled ? 2 : 3;
  const imageVariant =
    isTwoColumnEnabled && isTwoColumnPLPImageVariantEnabled
      ? EImageVariant.MEDIUM_PRODUCT_CARD_TWO_COLUMN_PLP
      : EImageVariant.MEDIUM_PRODUCT_CARD;
  const { height } = getImageDimensions({
    horizontalStack: false,
    variant: imageVariant,
    visibleItems: numColumns,
    windowWidth,
  });
  // Two columns have room for the product's name.
  const detailHeight = isTwoColumnEnabled ? $unit * 8.5 : $unit * 6;
  return {
    numColumns,
    imageVariant,
    tileWidth:
      (windowWidth - 2 * $containerPadding - listMarginRight) / numColumns - $gridGutterHalf * 2,
    itemHeight: height + detailHeight + $unit * 2,
  };
};

/** How many products the first screen shows. */
export const countFirstProducts = (isTwoColumnEnabled: boolean) => (isTwoColumnEnabled ? 4 : 9);

type FirstImages = {
  isTwoColumnEnabled: boolean;
  productsIsLoading: boolean;
  numberOfProducts: number;
  onVisibleImagesLoadEnded: () => void;
};

/**
 * Calls `onVisibleImagesLoadEnded` once the first screen has all its pictures, and again after each reload.
 */
export const useFirstImages = ({
  isTwoColumnEnabled,
  productsIsLoading,
  numberOfProducts,
  onVisibleImagesLoadEnded,
}: FirstImages) => {
  const loaded = useRef(new Set<number>());
  useEffect(() => {
    if (productsIsLoading) loaded.current.clear();
  }, [productsIsLoading]);

  const awaited = Math.min(countFirstProducts(isTwoColumnEnabled), numberOfProducts);
  return {
    onImageLoadEnded: (index: number) => {
      if (index >= awaited) return;
      loaded.current.add(index);
      if (loaded.current.size === awaited) onVisibleImagesLoadEnded();
    },
  };
};
