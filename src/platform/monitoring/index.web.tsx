import { ApolloLink } from '@apollo/client';
import { useEffect } from 'react';

import { quiet } from '../quietly';
import { recorded } from '../standIn.web';
import type { Monitoring } from './contract';

const graphQLOperation = quiet(recorded<[name: string | undefined]>('monitoring.graphQLOperation'));
const configured = quiet(recorded<[configuration: unknown]>('monitoring.configuration'));

export const monitoring: Monitoring = {
  log: quiet(recorded('monitoring.log')),
  addAction: quiet(recorded('monitoring.addAction')),
  addError: quiet(recorded('monitoring.addError')),
  addTiming: quiet(recorded('monitoring.addTiming')),
  addAttributes: quiet(recorded('monitoring.addAttributes')),
  startView: quiet(recorded('monitoring.startView')),
  stopView: quiet(recorded('monitoring.stopView')),
  startResource: quiet(recorded('monitoring.startResource')),
  stopResource: quiet(recorded('monitoring.stopResource')),
  addFeatureFlagEvaluation: quiet(recorded('monitoring.addFeatureFlagEvaluation')),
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
