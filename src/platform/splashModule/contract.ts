export type SplashModule = {
  /** Hides the native launch screen. Does nothing if it is already hidden. */
  hideSplash(): void;
};
