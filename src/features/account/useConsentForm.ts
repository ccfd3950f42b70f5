/*
 * Decides whether the consent form and the strong password rule apply, from a feature flag and two
 * countries: the one the native module reports and the one the customer has chosen. The result and
 * both countries also go to monitoring whenever one of them changes.
 */
import { useEffect, useState } from 'react';

import { QuentaModule } from '../../base/quenta/quentaModule';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { monitoring } from '../../platform/monitoring';
import { useCountry } from '../../state/country';

/** Only South Korea so far. */
const consentFormCountryCodes: readonly string[] = ['kr'];

/** Whether the law of the customer's country requires explicit consent before an account is created. */
export const useConsentForm = () => {
  const { isConsentFormEnabled } = useFeatureFlag();
  const { country } = useCountry();
  const [browsingCountry, setBrowsingCountry] = useState<string>();

  useEffect(() => {
    // Until this resolves, or if it fails, only the chosen country counts. The code is put in
    // lower case to match the list: "KR" becomes "kr".
    QuentaModule.getBrowsingCountryCode().then(
      (code) => setBrowsingCountry(code?.toLowerCase()),
      (error: unknown) => {
        const message = 'getBrowsingCountryCode failure';
        const stack = error instanceof Error ? error.stack : undefined;
        monitoring.addError(message, 'custom', stack ?? message);
      },
    );
  }, []);

  // One matching country is enough: browsing from "kr" with "us" chosen still applies.
  const applies =
    isConsentFormEnabled &&
    [browsingCountry, country].some((code) => code && consentFormCountryCodes.includes(code));
  useEffect(() => {
    monitoring.addAttributes({
      shouldDisplayConsentForm: applies,
      browsingCountryCode: browsingCountry,
      preferredCountryCode: country,
    });
  }, [applies, browsingCountry, country]);

  return { shouldDisplayConsentForm: applies, shouldEnforceStrongPassword: applies };
};
