/*
 * Offers a function that saves the preferred gender through a GraphQL mutation and reports the
 * outcome to monitoring, with the same origin fields for success and failure.
 */
import type { Gender } from '../../base/enums';
import { buildLogContext } from '../../base/logs/logContext';
import { ELogsEndpoint, ELogsPath, ELogsPhase } from '../../base/logs/logNames';
import { maskText } from '../../base/logs/masking';
import { useSetPreferencesMutation } from '../../data/commerce/operations';
import { monitoring } from '../../platform/monitoring';
import { quietly } from '../../platform/quietly';

const origin = {
  phase: ELogsPhase.GRAPHQL,
  endpoint: ELogsEndpoint.AG_AP_KORVEL,
  path: ELogsPath.SetPreferences,
};

/** Keeps the customer's preferred department on the account. */
export function useSetPreferences() {
  const [send] = useSetPreferencesMutation({
    onCompleted: () => {
      monitoring.addAction('Successfully set customer preference', buildLogContext(origin));
    },
    // Because this handler is present, Apollo resolves the promise of `send` on a failure instead
    // of rejecting it.
    onError: (error) => {
      const message = maskText(error.message);
      const context = { ...origin, errorType: error.name };
      monitoring.addError(message, 'network', message, buildLogContext(context));
    },
  });

  const setPreferences = (gender: Gender) => {
    // The caller gets no promise, so it can't wait for the save or learn its result.
    void quietly(() => send({ variables: { preferences: { gender } } }));
  };

  return { setPreferences };
}
