import { styleVariables } from '../../../ui/styleVariables';

/** The height below the status bar. The hero also fills the status bar. */
export const HERO_HEIGHT = styleVariables.$unit * 45;

/** The minimum height, because a banner's text may need a second line. */
export const HOME_WIDGET_BANNER_HEIGHT = styleVariables.$unit * 8;
