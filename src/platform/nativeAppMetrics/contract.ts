export type NativeAppMetrics = {
  /** Calls `onTime` with the native launch time in milliseconds; never, if the shell doesn't measure it. */
  getNativeAppLaunchTime(onTime: (milliseconds: number) => void): void;
};
