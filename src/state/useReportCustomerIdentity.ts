import { useEffect, useEffectEvent } from 'react';

import type { Gender } from '../base/enums';
import { useFeatureFlag } from '../base/settings/featureFlags';
import { appAnalytics } from '../telemetry/analytics/appAnalytics';
import type { useBraze } from '../telemetry/engagement/braze';
import { useCountry } from './country';
import { useStripePlatformPay } from './useStripePlatformPay';

type Identity = {
  customerId: number | null;
  email: string | null;
  preferredGender: Gender | null;
};

/** Reports to analytics and the engagement platform who the customer is. */
export const useReportCustomerIdentity = (
  { customerId, email, preferredGender }: Identity,
  braze: ReturnType<typeof useBraze>,
): void => {
  const { country } = useCountry();
  const { isApplePaySupported } = useStripePlatformPay();
  // Nothing reaches the engagement platform while this flag is off, so some effects run again when it
  // changes.
  const { isBrazeEnabled } = useFeatureFlag();
  const reportCountry = useEffectEvent(braze.setBrazeCountry);
  const reportUser = useEffectEvent(braze.setBrazeUser);

  useEffect(() => {
    void appAnalytics.setUserProperty('shopping_preference', preferredGender);
  }, [preferredGender]);

  useEffect(() => {
    void appAnalytics.setUserId(customerId ? String(customerId) : null);
  }, [customerId]);

  useEffect(() => {
    reportCountry(country);
  }, [country, isBrazeEnabled]);

  useEffect(() => {
    void appAnalytics.setUserProperty('apple_pay_availability', String(isApplePaySupported));
  }, [isApplePaySupported]);

  useEffect(() => {
    if (customerId) {
      reportUser(String(customerId), email ?? '');
    }
  }, [customerId, email, isBrazeEnabled]);
};
