import type { HomeWidgetsFragment } from '../../data/commerce/generated';
import { monitoring } from '../../platform/monitoring';
import { logFailure } from '../logs/logFailure';
import { ELogsAction, ELogsEndpoint, ELogsPath, ELogsPhase } from '../logs/logNames';
import { logDDError } from '../logs/logs';

export type HomeWidget = HomeWidgetsFragment['homeWidgets'][number];

type HomePageResponse = {
  errors?: readonly { errorType?: string | null }[] | null;
  data?: { getHomeWidgets: HomeWidgetsFragment } | null;
};

const report = (outcome: 'success' | 'error_graphql' | 'error_json' | 'error_no_value') =>
  monitoring.addAction('HomePage', { [`hp_${outcome}`]: 1 });

const parsing = {
  phase: ELogsPhase.GRAPHQL,
  path: ELogsPath.GetHomeWidgets,
  endpoint: ELogsEndpoint.AG_AP_KORVEL,
  action: ELogsAction.HomePageResponseParsing,
};

/**
 * Parses the home page that the native shell has fetched. If the response has errors, throws them as a list.
 */
export function parseHomePageResponse(text?: string | null): readonly HomeWidget[] | undefined {
  try {
    const response: HomePageResponse | null = text ? JSON.parse(text) : null;
    if (!response) {
      report('error_no_value');
      return undefined;
    }
    if (response.errors) {
      report('error_graphql');
      logDDError('GQL Error Home Page', { ...parsing, extra: { errors: response.errors } });
      throw response.errors;
    }
    report('success');
    return response.data ? response.data.getHomeWidgets.homeWidgets : undefined;
  } catch (error) {
    report('error_json');
    logFailure('Error while parsing HomePage Json response', error, parsing);
    throw error;
  }
}
