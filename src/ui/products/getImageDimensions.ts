import { EImageVariant, imageRatios } from '../images/imageVariants';
import { styleVariables } from '../styleVariables';

type ImageDimensionsInput = {
  /** A row to swipe through, instead of a grid. */
  horizontalStack: boolean;
  variant?: EImageVariant;
  /** How many items fit into the window's width; 4.5 shows half of the fifth. */
  visibleItems: number;
  windowWidth: number;
};

const { $unit, $containerPadding } = styleVariables;

/** Returns the width of a cell in a row or grid, and the height of the image in it. */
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
