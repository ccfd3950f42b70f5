import { useEffect, useSyncExternalStore } from 'react';

import { session } from './session';

/** Judges the stored session when the app starts. */
export function useSessionRenewal() {
  const renewalStatus = useSyncExternalStore(session.subscribe, session.renewalStatus);
  useEffect(() => void session.start(), []);
  return { renewalStatus };
}
