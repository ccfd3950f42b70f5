import { ApolloLink } from '@apollo/client';
import { useEffect } from 'react';

import { fakeCall } from '../fake.web';
import { ignoringErrors } from '../ignoreErrors';
import type { Monitoring } from './contract';

const graphQLOperation = ignoringErrors(
  fakeCall<[name: string | undefined]>('monitoring.graphQLOperation'),
);
const configured = ignoringErrors(fakeCall<[configuration: unknown]>('monitoring.configuration'));

export const monitoring: Monitoring = {
  log: ignoringErrors(fakeCall('monitoring.log')),
  addAction: ignoringErrors(fakeCall('monitoring.addAction')),
  addError: ignoringErrors(fakeCall('monitoring.addError')),
  addTiming: ignoringErrors(fakeCall('monitoring.addTiming')),
  addAttributes: ignoringErrors(fakeCall('monitoring.addAttributes')),
  startView: ignoringErrors(fakeCall('monitoring.startView')),
  stopView: ignoringErrors(fakeCall('monitoring.stopView')),
  startResource: ignoringErrors(fakeCall('monitoring.startResource')),
  stopResource: ignoringErrors(fakeCall('monitoring.stopResource')),
  addFeatureFlagEvaluation: ignoringErrors(fakeCall('monitoring.addFeatureFlagEvaluation')),
  trackNavigation(container) {
    let lastKey: string | undefined;
    const reportView = () => {
      const route = container?.getCurrentRoute();
      if (!route || route.key === lastKey) return;
      lastKey = route.key;
      monitoring.startView(route.key, route.name);
    };
    reportView();
    container?.addListener('state', reportView);
  },
  createRequestLink: () =>
    new ApolloLink((operation, forward) => {
      graphQLOperation(operation.operationName);
      return forward(operation);
    }),
  MonitoringProvider({ configuration, children }) {
    useEffect(() => configured(configuration), [configuration]);
    return children;
  },
};
