/** The phone's status bar and navigation bar. */
export type SystemBars = {
  /** Hides the status bar, and on Android the navigation bar, too, so that a picture can fill the screen. */
  setHidden(isHidden: boolean): void;
};
