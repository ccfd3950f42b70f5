type DeviceLocale = {
  /** For example "fr-CA". */
  languageTag: string;
  /** In lower case, for example "fr". */
  languageCode: string;
  /** In upper case, for example "CA"; null if the device has no region. */
  regionCode: string | null;
};

export type Locales = {
  /** The locale that the customer put first in the device's settings. */
  first(): DeviceLocale;
  /** The language code of the first locale. */
  deviceLanguage(): string;
  uses24HourClock(): boolean;
};
