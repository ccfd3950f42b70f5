import { useEffect, useSyncExternalStore, type ReactNode } from 'react';

import { LoadingOverlay } from '../ui/feedback/LoadingOverlay';
import { session } from './session';
import { ERenewalStatus } from './sessionMachine';

/** Checks the stored session when the app starts. */
function useSessionRenewal() {
  const renewalStatus = useSyncExternalStore(session.subscribe, session.startStatus);
  useEffect(() => void session.start(), []);
  return { renewalStatus };
}

/** Renders the app when the stored session has been checked, or if that takes too long. */
export function SessionRenewalProvider({ children }: { children: ReactNode }) {
  const { renewalStatus } = useSessionRenewal();
  switch (renewalStatus) {
    case ERenewalStatus.DONE:
      return children;
    case ERenewalStatus.WAITING_AUTHENTICATION:
      return <LoadingOverlay />;
    case ERenewalStatus.EVALUATING:
      return null;
  }
}
