/*
 * Keeps a list, stored on the device, of app versions for which a crash was found, and shares it
 * with two crash flags through a React context. On mount the provider asks the crash reporter
 * about the previous run. When the answer is yes and the stored list has loaded, the running
 * version joins the list.
 */
import { useEffect, useState, type ReactNode } from 'react';

import { createContext } from '../base/createContext';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { useStoredState } from '../base/storage/storedState';
import { crashlytics } from '../platform/crashlytics';
import { deviceInfo } from '../platform/deviceInfo';
import { ignoreErrors } from '../platform/ignoreErrors';

const NO_VERSIONS: string[] = [];

/**
 * Returns the same array when the version is already listed, so no duplicates arise.
 */
const withVersion = (versions: string[], version: string) =>
  versions.includes(version) ? versions : [...versions, version];

/** Knows which versions of the app have crashed on this device. */
function useCrashlyticsState() {
  const [stored, setCrashedAppVersions, hydrated] = useStoredState(
    ELocalStorageKey.CRASHED_APP_VERSIONS,
    NO_VERSIONS,
  );
  // Stays undefined until an answer arrives, and also if the request fails; both flags then report
  // a crash.
  const [hasCrashed, setHasCrashed] = useState<boolean>();
  const crashedAppVersions = stored ?? NO_VERSIONS;
  const isListed = crashedAppVersions.includes(deviceInfo.version);

  useEffect(() => {
    void ignoreErrors(async () => setHasCrashed(await crashlytics.didCrashOnPreviousExecution()));
  }, []);

  useEffect(() => {
    // Waits for the stored list, and stops once the version is listed, so the effect doesn't
    // repeat after its own update.
    if (hydrated && hasCrashed && !isListed) {
      setCrashedAppVersions((versions) => withVersion(versions ?? NO_VERSIONS, deviceInfo.version));
    }
  }, [hydrated, hasCrashed, isListed, setCrashedAppVersions]);

  // Until the phone answers, the app assumes a crash, so that it doesn't ask for a review yet.
  return {
    didCrashOnPreviousExecution: hasCrashed ?? true,
    didCrashOnCurrentVersion: !hydrated || (hasCrashed ?? true) || isListed,
    crashedAppVersions,
    setCrashedAppVersions,
  };
}

const { Provider, useContext } = createContext<ReturnType<typeof useCrashlyticsState>>();

export const useCrashlytics = useContext;

export function CrashlyticsProvider({ children }: { children?: ReactNode }) {
  return <Provider value={useCrashlyticsState()}>{children}</Provider>;
}
