import { EImageVariant, imageRatios } from '../images/imageVariants';
import { styleVariables } from '../styleVariables';

type ImageDimensionsInput = {
  /** A row to swipe through; otherwise a grid. */
  horizontalStack: boolean;
  variant?: EImageVariant;
  /** Across the width; 4.5 shows half of the fifth. */
  visibleItems: number;
  windowWidth: number;
};

const { $unit, $containerPadding } = styleVariables;

/** How wide a cell of a row or grid is, and how high the picture in it. */
export const getImageDimensions = ({
  horizontalStack,
  variant = EImageVariant.MEDIUM_PRODUCT_CARD,
  visibleItems,
  windowWidth,
}: ImageDimensionsInput): { width: number; height: number } => {
  const emptySpace = horizontalStack
    ? $unit * Math.floor(visibleItems) + $containerPadding
    : $unit * Math.ceil(visibleItems - 1) + $containerPadding * 2;
  const width = (windowWidth - emptySpace) / visibleItems;
  const pictureWidth = horizontalStack ? width - $unit * 2 : width;
  return { width: Math.ceil(width), height: Math.ceil(pictureWidth * imageRatios[variant]) };
};
