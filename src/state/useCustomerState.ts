import { useEffect, useRef } from 'react';

import type { Gender } from '../base/enums';
import { ELogsPhase } from '../base/logs/logNames';
import { logDDInfo } from '../base/logs/logs';
import { ENativeEvent } from '../base/nativeEventNames';
import { QuentaModule } from '../base/quenta/quentaModule';
import { useFeatureFlag } from '../base/settings/featureFlags';
import type { LoginData, UserCredentials } from '../base/storage/credentials';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { persistStoredKey, useStoredState } from '../base/storage/storedState';
import type { StoredSetter } from '../base/storage/storedValue';
import { Variant } from '../base/toast';
import { useAutoRetry } from '../base/useAutoRetry';
import { useNativeEvent } from '../base/useNativeEvent';
import type { GetCustomerQuery } from '../data/commerce/generated';
import { useGetCustomerQuery, useLogoutMutation } from '../data/commerce/operations';
import { commerceEndpoint } from '../data/operationFactory';
import { useTranslation } from '../i18n/useTranslation';
import { ignoreErrors } from '../platform/ignoreErrors';
import { AuthenticationModule } from '../session/authenticationModule';
import { session } from '../session/session';
import { useAuthentication } from '../session/useAuthentication';
import { appAnalytics } from '../telemetry/analytics/appAnalytics';
import { useBraze } from '../telemetry/engagement/braze';
import { BrazeAttributeKey } from '../telemetry/engagement/brazeNames';
import { NotificationsKey } from '../ui/toasts/notificationChannels';
import { useNotification } from '../ui/toasts/notifications';
import { forgetCustomer } from './forgetCustomer';
import { notifyCustomerChange } from './initiator';
import { usePrivateSaleTags } from './usePrivateSaleTags';
import { useReportCustomerIdentity } from './useReportCustomerIdentity';

export type CustomerState = {
  /** 0 for a guest, null after a logout. */
  customerId: number | null;
  isCustomerIdHydrated: boolean;
  isLoggedIn: boolean;
  email: string | null;
  setEmail: StoredSetter<string>;
  customerPrivateSaleTags: readonly string[];
  preferredGender: Gender | null;
  preferredGenderHydrated: boolean;
  setPreferredGender: (gender: Gender) => void;
  /** Call this after a login or a registration. */
  setLoginData: (loginData?: LoginData | null) => void;
  /** Stores the credentials for silent logins. */
  setUserCredentials: (credentials: UserCredentials | null) => void;
  /**
   * Logs out at once. The promise needn't be awaited: it only waits until the server has ended the session.
   */
  handleLogout: () => Promise<void>;
  listAddress: NonNullable<GetCustomerQuery['getCustomer']>['listAddress'] | undefined;
  loading: boolean;
};

const setUserCredentials = (credentials: UserCredentials | null) =>
  void persistStoredKey(ELocalStorageKey.USER_CREDENTIALS, credentials);

/** Ends the session at the service that created it. Even if this fails, the customer is logged out. */
const useServerLogout = () => {
  const { isAuthV2Enabled, isAuthMigrationV2Enabled } = useAuthentication();
  const [logout] = useLogoutMutation();

  return (token: string): Promise<void> =>
    ignoreErrors(async () => {
      if (isAuthV2Enabled && isAuthMigrationV2Enabled)
        void ignoreErrors(AuthenticationModule.logout);
      await (isAuthV2Enabled && !isAuthMigrationV2Enabled
        ? AuthenticationModule.logout()
        : logout({ variables: { token } }));
    });
};

export const useCustomerState = (): CustomerState => {
  const { t } = useTranslation();
  const { addNotification, dismissAllNotifications, dismissResultNotifications } =
    useNotification();
  const { updateIdentity, isMobileEmptyEmailFixEnabled } = useFeatureFlag();
  const braze = useBraze();
  const { setBrazeUser, setBrazeAttribute, setBrazeGender } = braze;
  const endSessionOnServer = useServerLogout();

  const [customerId, setCustomerId, isCustomerIdHydrated] = useStoredState(
    ELocalStorageKey.CUSTOMER_ID,
    0,
  );
  const [email, setEmail, isEmailHydrated] = useStoredState(ELocalStorageKey.CUSTOMER_EMAIL, '');
  const [preferredGender, storePreferredGender, preferredGenderHydrated] = useStoredState(
    ELocalStorageKey.PREFERRED_GENDER,
  );
  const [customerPrivateSaleTags, updatePrivateSaleTags] = usePrivateSaleTags();
  useReportCustomerIdentity({ customerId, email, preferredGender }, braze);
  // Kept after the session has expired, so that the app notices if another customer logs in.
  const lastCustomer = useRef(customerId);
  useEffect(() => {
    if (customerId) lastCustomer.current = customerId;
  }, [customerId]);

  const query = useGetCustomerQuery({
    variables: { customerId: customerId ?? 0 },
    skip: !customerId,
    // With `cache-first`, Apollo would ignore addresses that another request fetches while this one is
    // running.
    fetchPolicy: 'cache-and-network',
    onCompleted: ({ getCustomer }) => {
      if (isMobileEmptyEmailFixEnabled && isEmailHydrated && !email && getCustomer?.email) {
        logDDInfo('empty customer email fixed', { phase: ELogsPhase.LOCALE_STORAGE });
        const { email: knownEmail } = getCustomer;
        setEmail((stored) => stored || knownEmail);
      }
      updatePrivateSaleTags(getCustomer?.salesEligibilityTags);
    },
  });
  // Retried, because the customer's addresses come from this query.
  useAutoRetry(query);
  // Fetches the customer again after a renewal: the response shows whether the server accepts the new token.
  useNativeEvent(ENativeEvent.SESSION_RENEW, () => {
    if (customerId) query.refetch().catch(() => {});
  });
  const { data, loading } = query;

  const endLastCustomer = () => {
    notifyCustomerChange();
    // Removes this customer's toasts from open screens, before the next customer sees them.
    dismissResultNotifications();
    // Global toasts, too, may name what the customer has ordered or returned.
    dismissAllNotifications(NotificationsKey.GLOBAL);
  };

  const setPreferredGender = (gender: Gender) => {
    storePreferredGender(gender);
    setBrazeAttribute({ key: BrazeAttributeKey.shoppingPreference, value: gender });
    setBrazeGender(gender);
  };

  const setLoginData = (loginData?: LoginData | null) => {
    if (!loginData) {
      return;
    }
    const id = Number.parseInt(loginData.customerId, 10);
    if (lastCustomer.current && lastCustomer.current !== id) endLastCustomer();
    // From the link for a new password, another customer can log in without a logout.
    if (customerId && customerId !== id) {
      session.logout();
      forgetCustomer();
      updatePrivateSaleTags([]);
    }
    setCustomerId(id);
    setEmail(loginData.email);
    session.login(loginData.token);
    commerceEndpoint.resetForNewCustomer();
    updateIdentity(String(id));
    void appAnalytics.setUserId(String(id));
    void appAnalytics.setUserProperty('logged_in', 'true');
    setBrazeUser(String(id), loginData.email);
    if (preferredGender) {
      setBrazeAttribute({ key: BrazeAttributeKey.shoppingPreference, value: preferredGender });
      setBrazeGender(preferredGender, String(id));
    }
    QuentaModule.refreshHomePage();
  };

  const logOut = async () => {
    const endedToken = session.logout();
    forgetCustomer();
    updateIdentity();
    // `updatePrivateSaleTags` may refresh the home page, so the customer's data must be deleted first.
    updatePrivateSaleTags([]);
    void appAnalytics.setUserProperty('logged_in', 'false');
    logDDInfo('Customer Data cleared after logout', { phase: ELogsPhase.LOGOUT });
    logDDInfo('Cart Token cleared after logout', { phase: ELogsPhase.LOGOUT });
    if (endedToken) await endSessionOnServer(endedToken);
    // Removes this customer's content from the home page, even if the server couldn't end the session.
    QuentaModule.refreshHomePage();
  };

  const handleLogout = () => {
    endLastCustomer();
    lastCustomer.current = null;
    return logOut();
  };

  useNativeEvent(ENativeEvent.SESSION_EXPIRED, (expiredToken) => {
    if (!expiredToken && !customerId) {
      // A guest has no session to lose, and keeps the bag.
      return;
    }
    logDDInfo('Customer Data cleared after session expired', { phase: ELogsPhase.LOGOUT });
    if (expiredToken && expiredToken !== session.currentToken()) {
      return;
    }
    if (customerId) {
      addNotification(NotificationsKey.GLOBAL, {
        variant: Variant.ERROR,
        message: t('error.sessionExpired'),
        ctaTitle: t('toast.dismiss'),
      });
    }
    void logOut();
  });

  return {
    customerId,
    isCustomerIdHydrated,
    isLoggedIn: isCustomerIdHydrated && Number(customerId) > 0,
    email,
    setEmail,
    customerPrivateSaleTags,
    preferredGender,
    preferredGenderHydrated,
    setPreferredGender,
    setLoginData,
    setUserCredentials,
    handleLogout,
    listAddress: data?.getCustomer?.listAddress,
    loading,
  };
};
