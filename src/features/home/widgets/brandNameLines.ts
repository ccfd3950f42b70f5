import { styleVariables } from '../../../ui/styleVariables';

export const ITEM_NAME_LINE_HEIGHT = styleVariables.$unit * 6.8;

/** How far the second line of a long name is indented. */
export const NEXT_LINE_INDENT = styleVariables.$unit * 4;
