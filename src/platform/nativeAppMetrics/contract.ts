export type NativeAppMetrics = {
  /** Calls `onTime` with the native launch time in milliseconds, if the shell measures it. */
  getNativeAppLaunchTime(onTime: (milliseconds: number) => void): void;
};
