import { useEffect, useState, type ReactNode } from 'react';

import { monitoring } from '../../platform/monitoring';
import { quentaBridge } from '../../platform/quentaBridge';
import { createContext } from '../createContext';
import { quentaEventEmitter, QuentaEvents } from '../quenta/quentaEvents';
import { QuentaModule } from '../quenta/quentaModule';
import { defaultFeatureFlags, type FeatureFlagValues } from './featureFlagTable';
import { delayRequestsUntil } from './flagLoads';
import { parseFeatureFlags } from './parseFeatureFlags';

type FeatureFlags = FeatureFlagValues & {
  /** False until the native shell has delivered flags. Until then, all flags have their default values. */
  areFlagsDelivered: boolean;
  /** Tells the native shell the customer and the country, then loads the flags for them. */
  updateIdentity(customerId?: string, countryCode?: string): void;
};

const { Provider, useContext } = createContext<FeatureFlags>();

/**
 * Returns `flags` itself if no value has changed. A new list or object always counts as a change, even if its
 * content is the same.
 */
function applyValues(flags: FeatureFlagValues, values: Partial<FeatureFlagValues>) {
  const next = { ...flags, ...values };
  return Object.entries(next).some(([name, value]) => !Object.is(Reflect.get(flags, name), value))
    ? next
    : flags;
}

function useFeatureFlagState(): FeatureFlags {
  const [flags, setFlags] = useState(defaultFeatureFlags);
  // Each delivery of flags adds a function that lets requests continue. It runs after the flags are rendered.
  const [deliveries, setDeliveries] = useState<readonly (() => void)[]>([]);
  const areFlagsDelivered = deliveries.length > 0;
  useEffect(() => deliveries.forEach((endLoad) => endLoad()), [deliveries]);

  const [{ load, updateIdentity }] = useState(() => {
    async function takeFlags() {
      // If the native shell doesn't answer, the app keeps the flags that it has.
      const raw = await quentaBridge.getFeatureFlags().catch(() => undefined);
      if (!raw) return;
      const { values, evaluations } = parseFeatureFlags(raw);
      setFlags((current) => applyValues(current, values));
      evaluations.forEach(({ name, value }) => monitoring.addFeatureFlagEvaluation(name, value));
      await new Promise<void>((endLoad) => setDeliveries((earlier) => [...earlier, endLoad]));
    }
    const load = () => delayRequestsUntil(takeFlags());
    const updateIdentity = (customerId?: string, countryCode?: string) =>
      delayRequestsUntil(
        QuentaModule.updateIdentity(customerId, countryCode).then(takeFlags, () => {}),
      );
    return { load, updateIdentity };
  });

  useEffect(() => {
    const subscription = quentaEventEmitter.addListener(QuentaEvents.FEATURE_FLAG_RELOAD, load);
    load();
    return () => subscription.remove();
  }, [load]);

  return { ...flags, areFlagsDelivered, updateIdentity };
}

export function FeatureFlagsProvider({ children }: { children: ReactNode }) {
  return <Provider value={useFeatureFlagState()}>{children}</Provider>;
}

export const useFeatureFlag = useContext;

export const devFeatureFlags = {
  isMobileCognitoEnabledDev: false,
  isMobileAuthMigrationEnabledDev: false,
  isSavedFiltersEnabledDev: false,
};

/** Features in development. They stay off, whatever the remote flags say. */
export const useDevFeatureFlag = () => devFeatureFlags;
