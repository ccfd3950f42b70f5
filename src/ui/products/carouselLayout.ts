import { styleVariables } from '../styleVariables';
import { getNumberItemsVisible } from './cardSizes';

const PADDING = styleVariables.$containerPadding;
export const GAP_COLUMN = styleVariables.$unit;
export const GAP_ROW = styleVariables.$unit * 2;

/** The part of the window's width that isn't available to cards: the first padding and the visible gaps. */
export const getWidthOutsideCards = (size: string): number =>
  PADDING + GAP_COLUMN * Math.floor(getNumberItemsVisible(size));
