import { useWindowDimensions } from 'react-native';

import { type EProductImageSize, getSizeFrom, type ImageSize } from './cardSizes';

/** The size of a card's image, which changes with the window's width. */
export const useProductImageSize = (
  size: EProductImageSize | ImageSize,
  gap = 0,
  margins = 0,
): ImageSize => {
  const { width: windowWidth } = useWindowDimensions();
  return getSizeFrom(size, gap, margins, windowWidth);
};
