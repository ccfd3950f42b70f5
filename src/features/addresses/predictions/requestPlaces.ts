import { ELogsPhase } from '../../../base/logs/logNames';
import { logDDError, logDDInfo } from '../../../base/logs/logs';
import { toRecord } from '../../../base/logs/unknownRecord';
import { monitoring } from '../../../platform/monitoring';
import { type googlePlaceModule, SuppressedErrorMessages } from './googlePlaceModule';

type Method = Exclude<keyof typeof googlePlaceModule, 'resetSession'>;

const stopResource = (method: Method, status: number) =>
  monitoring.stopResource(method, status, undefined, undefined, 'other');

const isConnectionFailure = (error: unknown) => {
  const { userInfo } = toRecord(error);
  const reason: unknown = toRecord(userInfo).NSLocalizedFailureReason;
  return reason === SuppressedErrorMessages.API_CONNECTION_ERROR;
};

/**
 * Sends a request to the place service, and reports its result to monitoring. Returns "failed" if it fails.
 */
export const requestPlaces = async <Answer>(
  method: Method,
  ask: () => Promise<Answer>,
): Promise<Answer | 'failed'> => {
  monitoring.startResource(method, 'NativeBridge', `GooglePlacesNativeModule/${method}`);
  try {
    const answer = await ask();
    stopResource(method, 200);
    return answer;
  } catch (error) {
    stopResource(method, 400);
    const log = isConnectionFailure(error) ? logDDInfo : logDDError;
    log(`Address Prediction: ${method} error`, {
      phase: ELogsPhase.SHIPPING_BILLING,
      extra: { error },
    });
    return 'failed';
  }
};
