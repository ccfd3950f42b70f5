import { useEffect, useState, type ReactNode } from 'react';

import { monitoring } from '../../platform/monitoring';
import { quentaBridge } from '../../platform/quentaBridge';
import { createContext } from '../createContext';
import { quentaEventEmitter, QuentaEvents } from '../quenta/quentaEvents';
import { QuentaModule } from '../quenta/quentaModule';
import { defaultFeatureFlags, type FeatureFlagValues } from './featureFlagTable';
import { trackFlagLoad } from './flagLoads';
import { parseFeatureFlags } from './parseFeatureFlags';

type FeatureFlags = FeatureFlagValues & {
  /** Until the shell's first delivery, every flag is only the app's own default. */
  areFlagsDelivered: boolean;
  /** Gives the shell the customer and the country; the flags follow by themselves. */
  updateIdentity(customerId?: string, countryCode?: string): void;
};

const { Provider, useContext } = createContext<FeatureFlags>();

/** New flags where one differs; structured ones always do, which readers rely on. */
function applyValues(flags: FeatureFlagValues, values: Partial<FeatureFlagValues>) {
  const next = { ...flags, ...values };
  return Object.entries(next).some(([name, value]) => !Object.is(Reflect.get(flags, name), value))
    ? next
    : flags;
}

function useFeatureFlagState(): FeatureFlags {
  const [flags, setFlags] = useState(defaultFeatureFlags);
  // What ends the load of each delivery: it lasts until its flags are on the screen.
  const [deliveries, setDeliveries] = useState<readonly (() => void)[]>([]);
  const areFlagsDelivered = deliveries.length > 0;
  useEffect(() => deliveries.forEach((endLoad) => endLoad()), [deliveries]);

  const [{ load, updateIdentity }] = useState(() => {
    async function takeFlags() {
      // Without an answer the app runs on with the flags that it has.
      const raw = await quentaBridge.getFeatureFlags().catch(() => undefined);
      if (!raw) return;
      const { values, evaluations } = parseFeatureFlags(raw);
      setFlags((current) => applyValues(current, values));
      evaluations.forEach(({ name, value }) => monitoring.addFeatureFlagEvaluation(name, value));
      await new Promise<void>((endLoad) => setDeliveries((earlier) => [...earlier, endLoad]));
    }
    const load = () => trackFlagLoad(takeFlags());
    const updateIdentity = (customerId?: string, countryCode?: string) =>
      trackFlagLoad(QuentaModule.updateIdentity(customerId, countryCode).then(takeFlags, () => {}));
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

/** Features that are not ready for any customer, whatever the remote flags say. */
export const useDevFeatureFlag = () => devFeatureFlags;
