import { useEffect } from 'react';

import { EPaymentMethod } from '../../base/enums';
import { errorToText } from '../../base/logs/errorText';
import { ELogsPhase } from '../../base/logs/logNames';
import { logDDWarn } from '../../base/logs/logs';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useAutoRetry } from '../../base/useAutoRetry';
import type {
  GetSavedCardsQueryVariables,
  PaymentMethodFragment,
} from '../../data/commerce/generated';
import { useGetPaymentMethodsQuery, useGetSavedCardsQuery } from '../../data/commerce/operations';
import { clock } from '../../platform/clock';
import { useCustomer } from '../../state/customer';
import { appAnalytics } from '../../telemetry/analytics/appAnalytics';
import { paymentMethodInfo } from './paymentMethodInfo';
import { canSaveCards, markExpiringCards, sortSavedCardsByLastUsedDate } from './savedCards';

/** A payment method that the shop offers in a country. */
export type PaymentMethod = PaymentMethodFragment;

/** The offered payment methods that the app supports, sorted by the shop's priority. */
export const listPaymentMethods = (
  offered: readonly PaymentMethod[] | null | undefined,
): PaymentMethod[] =>
  (offered ?? [])
    .filter(({ name }) => Object.hasOwn(paymentMethodInfo, name))
    .sort((one, other) => one.priority - other.priority);

function setPaymentMethodUserProperties(methods: readonly PaymentMethod[]) {
  const find = (wanted: EPaymentMethod) => methods.find(({ name }) => name === wanted);
  const applePay = find(EPaymentMethod.APPLE_PAY);
  const isStripe = Boolean(applePay?.processor?.id?.includes('stripe'));
  void appAnalytics.setUserProperty(
    'klarna_checkout_xp',
    String(Boolean(find(EPaymentMethod.KLARNA))),
  );
  void appAnalytics.setUserProperty('exp_app_stripe_applepay', applePay ? String(isStripe) : null);
  void appAnalytics.setUserProperty(
    'exp_app_stripe_alipay',
    String(Boolean(find(EPaymentMethod.ALIPAY))),
  );
}

const useSavedCards = (customerId: number, isEnabled: boolean) => {
  const query = useGetSavedCardsQuery({
    variables: { customerId },
    skip: !customerId || !isEnabled,
    // Fetches the cards again at each login: they may have been used or deleted on another device.
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
    notifyOnNetworkStatusChange: true,
  });
  // Without this, the cards would stay missing after a lost connection.
  useAutoRetry(query);
  const { data, loading, refetch } = query;
  const saved = data?.getSavedCards;
  // Empty if the customer has no saved cards, `undefined` until the cards have loaded.
  const savedCards =
    saved && markExpiringCards(sortSavedCardsByLastUsedDate(saved) ?? [], clock.now());
  return {
    savedCards: savedCards ?? undefined,
    loadingSavedCards: loading,
    refetchSavedCards: (variables?: Partial<GetSavedCardsQueryVariables>) => {
      // If this fails, the cards stay as they are.
      if (customerId && isEnabled) refetch(variables).catch(() => {});
    },
  };
};

/** The payment methods that a customer can use in a country, and the saved cards. */
export const useGetPaymentMethods = ({
  countryCode,
  skipPaymentMethodsQuery = false,
}: {
  countryCode: string;
  skipPaymentMethodsQuery?: boolean;
}) => {
  const customerId = useCustomer().customerId ?? 0;
  const flags = useFeatureFlag();
  const country = countryCode.toUpperCase();

  const { data, error, loading, refetch } = useGetPaymentMethodsQuery({
    variables: { country },
    skip: skipPaymentMethodsQuery || !customerId,
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
  });
  const offered = data?.getPaymentMethods;
  const paymentMethods = listPaymentMethods(offered);
  useEffect(() => {
    if (paymentMethods.length > 0) setPaymentMethodUserProperties(paymentMethods);
  }, [paymentMethods]);
  useEffect(() => {
    if (!error) return;
    const message = `Error retrieving payment methods: ${errorToText(error)}`;
    logDDWarn(message, { phase: ELogsPhase.CHECKOUT });
  }, [error]);

  const isSavingEnabled = flags.isSavedPaymentsEnabled && flags.isMobileSavedPaymentsEnabled;
  const cards = useSavedCards(customerId, isSavingEnabled);
  const isCardSavingAvailable =
    isSavingEnabled &&
    canSaveCards(offered ?? [], country, flags.multivariateMobileIsSavedPaymentsEnabled);

  return {
    paymentMethods,
    loading,
    paymentMethodLoaded: Boolean(data ?? error),
    refetchPaymentMethods: () => {
      // Prevents an unhandled rejection; the query's `error` has the failure.
      refetch().catch(() => {});
    },
    ...cards,
    isCardSavingAvailable,
    mostRecentlyUsedSavedCard: isCardSavingAvailable ? cards.savedCards?.[0] : undefined,
  };
};
