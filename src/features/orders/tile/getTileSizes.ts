import { EImageVariant, imageRatios } from '../../../ui/images/imageVariants';
import { styleVariables } from '../../../ui/styleVariables';

const { $unit, $containerPadding } = styleVariables;
const TEXT_COLUMNS = 7;
/** The number of images beside the texts. The half image shows that there are more. */
const VISIBLE_IMAGES = 2.5;

/**
 * Divides the screen's width between texts and images. The image height depends on the screen's height, so
 * that every phone shows about the same number of rows.
 */
export function getTileSizes({ width, height }: { width: number; height: number }, images: number) {
  const column = (width - 2 * $containerPadding - 11 * $unit) / 12;
  const textWidth = TEXT_COLUMNS * column + (TEXT_COLUMNS - 1) * $unit;
  const imageHeight = height / 8;
  const imageWidth = imageHeight / imageRatios[EImageVariant.ORDER_HISTORY_PRODUCT_CARD];
  const room = width - VISIBLE_IMAGES * imageWidth - textWidth - 2 * $unit;
  const canScroll = images > VISIBLE_IMAGES;
  return {
    textWidth,
    image: { height: imageHeight, width: imageWidth },
    imagesMargin: canScroll ? { marginLeft: room } : { marginRight: 2 * $unit },
    canScroll,
  };
}
