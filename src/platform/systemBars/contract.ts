/** The phone's own bars at the edges of the screen. */
export type SystemBars = {
  /** Leaves the whole screen to a picture: without the status bar, on Android without the navigation bar too. */
  setHidden(isHidden: boolean): void;
};
