import { AppState } from 'react-native';

import { deviceInfo } from '../../platform/deviceInfo';
import type { ELogsAction, ELogsEndpoint, ELogsPath, ELogsPhase } from './logNames';
import { maskValues } from './masking';
import { toRecord, type UnknownRecord } from './unknownRecord';

export type LogDetails = {
  phase?: ELogsPhase;
  endpoint?: ELogsEndpoint;
  /** The remote operation, or the path of a GraphQL error. */
  path?: ELogsPath | readonly unknown[];
  action?: ELogsAction;
  errorType?: string | null;
  extra?: UnknownRecord;
  [field: string]: unknown;
};

type LogContext = UnknownRecord & { device_id: unknown; app_state: unknown };

/**
 * The context that each log is sent with. Personal data and secrets in `details` are masked, at any depth.
 */
export function buildLogContext(details?: LogDetails | null): LogContext {
  return {
    device_id: deviceInfo.uniqueId,
    app_state: AppState.currentState,
    ...toRecord(maskValues(details)),
  };
}
