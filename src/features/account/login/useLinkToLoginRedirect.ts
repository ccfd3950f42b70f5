import { useLanguage } from '../../../i18n/useLanguage';
import { openPath } from '../../../navigation/openPath';
import { useCountry } from '../../../state/country';
import { loginRedirectPath, type LoginRedirect } from './loginRedirectPath';

const MAX_RETRIES = 3;
const RETRY_DELAY = 100;

/** Not at once: the login screen may still have to leave. */
const follow = (path: string, numberOfRetries: number, delay = 0) => {
  setTimeout(() => {
    if (!openPath(path) && numberOfRetries < MAX_RETRIES) {
      follow(path, numberOfRetries + 1, RETRY_DELAY);
    }
  }, delay);
};

/** Leads to the place that a login was asked for. */
export const useLinkToLoginRedirect = () => {
  const { languageCode } = useLanguage();
  const { country } = useCountry();
  return {
    navigateToLink: ({
      numberOfRetries = 0,
      ...redirect
    }: LoginRedirect & { numberOfRetries?: number }) =>
      follow(loginRedirectPath(redirect, languageCode, country), numberOfRetries),
  };
};
