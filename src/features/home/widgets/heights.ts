import { styleVariables } from '../../../ui/styleVariables';

/** Below the status bar, which the hero fills too. */
export const HERO_HEIGHT = styleVariables.$unit * 45;

/** A banner's least: its text may need a second line. */
export const HOME_WIDGET_BANNER_HEIGHT = styleVariables.$unit * 8;
