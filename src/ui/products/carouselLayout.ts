import { styleVariables } from '../styleVariables';
import { getNumberItemsVisible } from './cardSizes';

const PADDING = styleVariables.$containerPadding;
export const GAP_COLUMN = styleVariables.$unit;
export const GAP_ROW = styleVariables.$unit * 2;

/** What the cards of a carousel leave of the window's width: the first edge and the gaps in sight. */
export const getCarouselMargins = (size: string): number =>
  PADDING + GAP_COLUMN * Math.floor(getNumberItemsVisible(size));
