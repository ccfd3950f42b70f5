export type DeviceInfo = {
  /** The phone's system. The browser plays one of the two, so that rules of either can be tried. */
  readonly platform: 'android' | 'ios';
  readonly uniqueId: string;
  /** The app's version, such as "3.0.0". */
  readonly version: string;
  /** Who installed the app, for example "TestFlight". */
  readonly installer: string;
  readonly systemVersion: string;
  /** Android's API level; 0 on iOS. */
  readonly apiLevel: number;
  /** Fails where the phone doesn't know it, as over mobile data. */
  ipAddress(): Promise<string>;
};
