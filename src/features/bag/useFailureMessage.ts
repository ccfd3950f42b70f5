import { EErrorPath, EErrorTypes } from '../../data/errors/errorTypes';
import { isLostConnection } from '../../data/errors/lostConnection';
import { mapErrorTypeToMessage } from '../../data/errors/mapErrorTypeToMessage';
import { serverErrorsOf } from '../../data/errors/serverErrors';
import { Language } from '../../i18n/languages';
import { useTranslation } from '../../i18n/useTranslation';

/** What customers read about a refused change of their bag or wishlist, and what analytics records. */
export const useFailureMessage = (path: EErrorPath) => {
  const { t } = useTranslation();
  return (error: unknown) => {
    const [refusal] = serverErrorsOf(error);
    // For a forgotten bag the table has only a text about adding, which may not be what was tried.
    const isCartForgotten =
      path === EErrorPath.CART && refusal?.errorType === EErrorTypes.NOT_FOUND;
    const reason = { t, errorType: isCartForgotten ? undefined : refusal?.errorType, path };
    return {
      errorType: refusal?.errorType,
      message: isLostConnection(error)
        ? t('error.noInternetConnection')
        : mapErrorTypeToMessage(reason),
      englishMessage: mapErrorTypeToMessage({ ...reason, language: Language.en }),
    };
  };
};
