import { ApolloLink } from '@apollo/client';

import { settings } from '../../base/settings/settings';
import { monitoring } from '../../platform/monitoring';
import { authorizationLink } from '../../session/authorizationLink';
import { createAnalyticsLink } from '../../telemetry/analytics/analyticsLink';
import { getClients } from '../clients/getClients';
import { retryLink } from './catalogueRetryLink';
import { createRetryLink } from './commerceRetryLink';
import { connectionLink } from './connectionLink';
import { catalogueErrorLink, commerceErrorLink } from './errorLink';
import { createHttpLink } from './httpLink';
import { metadataLink } from './metadataLink';
import { personalizationHeadersLink } from './personalizationHeadersLink';
import { privateSalesTagsLink } from './privateSalesTagsLink';
import { waitForFlagsLink } from './waitForFlagsLink';

// Requests pass these links from top to bottom, responses from bottom to top. A link that retries a request
// repeats only the links below it.

export const commerceLinks = (retryOperations: readonly string[]) =>
  ApolloLink.from([
    waitForFlagsLink,
    monitoring.createRequestLink(),
    metadataLink(settings.appSyncApiUrl),
    authorizationLink,
    personalizationHeadersLink,
    createAnalyticsLink(getClients),
    privateSalesTagsLink,
    createRetryLink(retryOperations),
    commerceErrorLink(retryOperations),
    connectionLink,
    createHttpLink(settings.appSyncApiUrl),
  ]);

export const catalogueLinks = () =>
  ApolloLink.from([
    monitoring.createRequestLink(),
    metadataLink(settings.halcyraApiUrl),
    createAnalyticsLink(getClients),
    retryLink,
    catalogueErrorLink,
    createHttpLink(settings.halcyraApiUrl),
  ]);
