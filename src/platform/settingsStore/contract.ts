/** The app's page in the settings of iOS. Android has none, so nothing is stored there. */
export type SettingsStore = {
  get(key: string): string | undefined;
  set(key: string, value: string): void;
};
