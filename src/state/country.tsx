import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';

import { createBackoff } from '../base/backoff';
import { createContext } from '../base/createContext';
import { QuentaModule } from '../base/quenta/quentaModule';
import { useFeatureFlag } from '../base/settings/featureFlags';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { useStoredState } from '../base/storage/storedState';
import { appAnalytics } from '../telemetry/analytics/appAnalytics';

export type CountryState = {
  /** The country whose prices, stock and catalogue are shown, in lower case. */
  country: string;
  isCountryHydrated: boolean;
  changeCountry: (code: string) => void;
  /**
   * The country where the device is, in the native side's spelling. Null until it is known, `DEFAULT_COUNTRY`
   * if it stays unknown.
   */
  browsingCountry: string | null;
};

const DEFAULT_COUNTRY = 'ca';

/** In milliseconds. After this time, the app assumes a country, because it shows nothing until it has one. */
const TIMEOUT = 10_000;
/** In milliseconds, from the first failure on. Enough for two more tries. */
const TIMEOUT_AFTER_FAILURE = 4_000;

/** The native side says "XX" when it doesn't know where the device is. */
const knownCountry = (code: string | null | undefined): string | null =>
  code && code.toUpperCase() !== 'XX' ? code : null;

const { Provider, useContext } = createContext<CountryState>();

export const useCountry = useContext;

const useCountryState = (): Omit<CountryState, 'country'> & { country: string | null } => {
  const { updateIdentity } = useFeatureFlag();
  const [storedCountry, setCountry, isCountryHydrated] = useStoredState(ELocalStorageKey.COUNTRY);
  const [browsingCountry, setBrowsingCountry] = useState<string | null>(null);
  // True if the native side hasn't named a country in time. The assumed country isn't stored, so the next
  // start asks again.
  const [isAssumed, setIsAssumed] = useState(false);
  const isMissing = isCountryHydrated && !knownCountry(storedCountry);
  const country = isMissing && isAssumed ? DEFAULT_COUNTRY : knownCountry(storedCountry);

  const reportedCountry = useRef<string>(undefined);
  const reportCountry = (code: string) => {
    reportedCountry.current = code.toLowerCase();
    updateIdentity(undefined, code);
    QuentaModule.refreshHomePage();
  };
  const changeCountry = (code: string) => {
    setCountry(code.toLowerCase());
    reportCountry(code);
  };

  useEffect(() => {
    const assume = () => {
      setBrowsingCountry(DEFAULT_COUNTRY);
      setIsAssumed(true);
    };
    let timer = setTimeout(assume, TIMEOUT);
    let hasFailed = false;
    const backoff = createBackoff();
    const end = () => {
      clearTimeout(timer);
      backoff.reset();
    };
    const ask = async () => {
      try {
        const answer = knownCountry(await QuentaModule.getBrowsingCountryCode());
        end();
        if (answer) setBrowsingCountry(answer);
        else assume();
      } catch {
        if (!hasFailed) {
          clearTimeout(timer);
          timer = setTimeout(assume, TIMEOUT_AFTER_FAILURE);
        }
        hasFailed = true;
        backoff.retry(() => void ask());
      }
    };
    void ask();
    return end;
  }, []);

  const begin = useEffectEvent(() => {
    if (isAssumed) {
      reportCountry(DEFAULT_COUNTRY);
    } else if (browsingCountry) {
      // A slow store may still hold a country from an earlier start: that one has priority.
      setCountry((stored) => knownCountry(stored) ?? browsingCountry.toLowerCase());
      reportCountry(browsingCountry);
    }
  });
  const canBegin = isMissing && browsingCountry !== null;
  useEffect(() => {
    if (canBegin) begin();
  }, [canBegin]);

  // If a slow store returns another country than the reported one, report the stored country.
  const correct = useEffectEvent((code: string) => {
    if (reportedCountry.current && reportedCountry.current !== code) reportCountry(code);
  });
  useEffect(() => {
    if (country) correct(country);
  }, [country]);

  useEffect(() => {
    void appAnalytics.setUserProperty('country', country?.toUpperCase() ?? null);
  }, [country]);

  return { country, isCountryHydrated, changeCountry, browsingCountry };
};

/** Renders nothing until the country is known, because prices and stock depend on it. */
export function CountryProvider({ children }: { children: ReactNode }) {
  const { country, ...state } = useCountryState();
  return country ? <Provider value={{ ...state, country }}>{children}</Provider> : null;
}
