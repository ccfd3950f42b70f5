import {
  DatadogProvider,
  DatadogProviderConfiguration,
  DdLogs,
  DdRum,
  DdSdkReactNative,
  ErrorSource,
  InitializationMode,
  PropagatorType,
  RumActionType,
  SdkVerbosity,
  TrackingConsent,
} from '@datadog/mobile-react-native';
import { DatadogLink } from '@datadog/mobile-react-native-apollo-client';
import { DdRumReactNavigationTracking } from '@datadog/mobile-react-navigation';
import { useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

import { ignoringErrors } from '../ignoreErrors';
import type { Mask, Monitoring, MonitoringConfiguration } from './contract';

const errorSources = {
  network: ErrorSource.NETWORK,
  source: ErrorSource.SOURCE,
  custom: ErrorSource.CUSTOM,
};

const verbosities = {
  debug: SdkVerbosity.DEBUG,
  info: SdkVerbosity.INFO,
  warn: SdkVerbosity.WARN,
  error: SdkVerbosity.ERROR,
};

const { startResource } = DdRum;

/** Masks the URLs of requests that the library reports by itself. The library has no option for this. */
function maskRequests(mask: Mask) {
  DdRum.startResource = (key, method, url, ...details) =>
    startResource(key, method, mask.text(url), ...details);
}

function toClientConfiguration(configuration: MonitoringConfiguration, mask: Mask) {
  const client = new DatadogProviderConfiguration(
    configuration.clientToken,
    configuration.environment,
    TrackingConsent.GRANTED,
    {
      service: configuration.serviceName,
      verbosity: verbosities[configuration.verbosity],
      logsConfiguration: {},
      traceConfiguration: {},
      rumConfiguration: {
        applicationId: configuration.applicationId,
        trackInteractions: configuration.trackInteractions,
        // Accessibility labels can contain customers' names, streets and cards.
        useAccessibilityLabel: false,
        actionNameAttribute: 'testID',
        trackResources: configuration.trackResources,
        trackErrors: configuration.trackErrors,
        errorEventMapper: (event) => ({
          ...event,
          message: mask.text(event.message),
          stacktrace: mask.text(event.stacktrace),
          context: mask.fields(event.context),
        }),
        sessionSampleRate: configuration.sessionSamplingRate,
        resourceTraceSampleRate: configuration.resourceTracingSamplingRate,
        nativeCrashReportEnabled: configuration.nativeCrashReports,
        firstPartyHosts: configuration.firstPartyHosts.map((match) => ({
          match,
          propagatorTypes: [PropagatorType.DATADOG, PropagatorType.TRACECONTEXT],
        })),
      },
    },
  );
  client.initializationMode =
    configuration.initialisation === 'async' ? InitializationMode.ASYNC : InitializationMode.SYNC;
  return client;
}

type Container = Parameters<Monitoring['trackNavigation']>[0];

let trackedContainer: Container = null;

/** Starts the tracking again when the app returns, because Android's back button may have ended it. */
const trackAgain = ignoringErrors((state: AppStateStatus) => {
  if (state === 'active') DdRumReactNavigationTracking.startTrackingViews(trackedContainer);
});

/** Moves the tracking to a new navigation container, because the library tracks only one at a time. */
function trackNavigation(container: Container) {
  if (trackedContainer && trackedContainer !== container) {
    DdRumReactNavigationTracking.stopTrackingViews(trackedContainer);
  }
  if (!trackedContainer) AppState.addEventListener('change', trackAgain);
  trackedContainer = container;
  DdRumReactNavigationTracking.startTrackingViews(container);
}

// An error in monitoring must not break a request or a render.
export const monitoring: Monitoring = {
  log: ignoringErrors((level, message, context) => DdLogs[level](message, context)),
  addAction: ignoringErrors((name, attributes) =>
    DdRum.addAction(RumActionType.CUSTOM, name, attributes),
  ),
  addError: ignoringErrors((message, source, stack, attributes) =>
    DdRum.addError(message, errorSources[source], stack, attributes),
  ),
  addTiming: ignoringErrors((name) => DdRum.addTiming(name)),
  addAttributes: ignoringErrors((attributes) => DdSdkReactNative.addAttributes(attributes)),
  startView: ignoringErrors((key, name) => DdRum.startView(key, name)),
  stopView: ignoringErrors((key) => DdRum.stopView(key)),
  startResource: ignoringErrors((key, method, url, attributes) =>
    DdRum.startResource(key, method, url, attributes),
  ),
  stopResource: ignoringErrors((key, statusCode, size = -1, attributes, kind = 'xhr') =>
    DdRum.stopResource(key, statusCode, kind, size, attributes),
  ),
  addFeatureFlagEvaluation: ignoringErrors((name, value) =>
    DdRum.addFeatureFlagEvaluation(name, value),
  ),
  trackNavigation: ignoringErrors(trackNavigation),
  // Variables aren't reported, because those of a login contain the password.
  createRequestLink: () => new DatadogLink({ trackVariables: false }),
  MonitoringProvider({ configuration, mask, children }) {
    const [client] = useState(() => {
      maskRequests(mask);
      return toClientConfiguration(configuration, mask);
    });
    return <DatadogProvider configuration={client}>{children}</DatadogProvider>;
  },
};
