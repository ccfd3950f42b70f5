export type DeviceInfo = {
  /** The phone's system. In browsers, testers can choose it. */
  readonly platform: 'android' | 'ios';
  readonly uniqueId: string;
  /** The app's version, such as "3.0.0". */
  readonly version: string;
  /** The app that installed this one, such as "TestFlight". */
  readonly installer: string;
  readonly systemVersion: string;
  /** Android's API level; 0 on iOS. */
  readonly apiLevel: number;
  /** Rejects if the phone doesn't know its address, such as on mobile data. */
  ipAddress(): Promise<string>;
};
