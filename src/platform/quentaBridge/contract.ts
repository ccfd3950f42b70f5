import type { Subscription } from '../subscription';

export type QuentaEventPayloads = {
  /** The home page's response, as JSON text. */
  HomePageContent: string | null | undefined;
  FeatureFlagReload: unknown;
};

/** The feature flags from the native shell, under the shell's own names. */
export type RawFeatureFlags = { readonly [key: string]: unknown };

export type QuentaBridge = {
  getHomePage(): Promise<string | null | undefined>;
  /** The new content arrives as the event `HomePageContent`. */
  refreshHomePage(sessionToken?: string): void;
  getBrowsingCountryCode(): Promise<string | null | undefined>;
  track(launchMark: string): void;
  updateIdentity(customerId?: string, countryCode?: string): Promise<void>;
  getFeatureFlags(): Promise<RawFeatureFlags | null | undefined>;
  /** Rejects with the code "INVALID_URL" if the link must not be followed. */
  getRedirection(link: string): Promise<string>;
  addListener<Name extends keyof QuentaEventPayloads>(
    name: Name,
    listener: (payload: QuentaEventPayloads[Name]) => void,
  ): Subscription;
};
