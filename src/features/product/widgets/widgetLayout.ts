import { PORTRAIT_RATIO } from '../../../ui/images/imageVariants';
import { styleVariables } from '../../../ui/styleVariables';

const { $unit, $containerPadding } = styleVariables;
const VISIBLE_PRODUCTS = 3.5;

/** Three whole products and half of a fourth, which says that there are more. */
export const getWidgetLayout = (windowWidth: number) => {
  const imageWidth = (windowWidth - $unit * 3 - $containerPadding) / VISIBLE_PRODUCTS;
  return {
    imageWidth,
    minHeight: Math.ceil(imageWidth * PORTRAIT_RATIO) + $unit * 6,
  };
};
