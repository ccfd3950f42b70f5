export type Crashlytics = {
  log(line: string): void;
  /** Crashes the app at once, for testers. */
  crash(): void;
  didCrashOnPreviousExecution(): Promise<boolean>;
};
