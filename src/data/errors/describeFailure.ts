import type { Translate } from '../../i18n/localeSetup';
import type { EErrorPath } from './errorTypes';
import { mapErrorTypeToMessage } from './mapErrorTypeToMessage';
import { isNetworkError } from './networkError';
import { serverErrorsOf } from './serverErrors';

/** The message about a failed request: a lost connection, or the server's reason. */
export const describeFailure = (error: unknown, path: EErrorPath, t: Translate): string =>
  isNetworkError(error)
    ? t('error.noInternetConnection')
    : mapErrorTypeToMessage({ t, ...serverErrorsOf(error)[0], path });
