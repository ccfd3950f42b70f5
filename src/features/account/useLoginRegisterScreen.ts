import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { ELoginRedirectType, EMenuLoginRegister } from '../../base/enums';
import { Variant } from '../../base/toast';
import { useLanguage } from '../../i18n/useLanguage';
import { useTranslation } from '../../i18n/useTranslation';
import { openPath } from '../../navigation/openPath';
import type { RootStackParams } from '../../navigation/routeParams';
import { ERoute } from '../../navigation/routes';
import { useCountry } from '../../state/country';
import { useCustomer } from '../../state/customer';
import { useSalesInfo } from '../../state/salesInfo';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { useLocalizeLink } from '../website/useLocalizeLink';
import { ELinks } from '../website/websiteLinks';
import { type LoginRedirect, loginRedirectPath } from './login/loginRedirectPath';

const noParams: NonNullable<RootStackParams[typeof ERoute.LOGIN_REGISTER]> = {};

/**
 * Whether the customer was logged in when the screen opened; `undefined` until the stored login has been
 * read.
 */
const useWasLoggedIn = () => {
  const { isLoggedIn, isCustomerIdHydrated } = useCustomer();
  const [wasLoggedIn, setWasLoggedIn] = useState<boolean>();
  if (wasLoggedIn === undefined && isCustomerIdHydrated) setWasLoggedIn(isLoggedIn);
  return wasLoggedIn;
};

const MAX_RETRIES = 3;
const RETRY_DELAY = 100;

/** Opens a path. If this fails, it tries again, because the login screen may still be closing. */
const follow = (path: string, numberOfRetries: number, delay = 0) => {
  setTimeout(() => {
    if (!openPath(path) && numberOfRetries < MAX_RETRIES) {
      follow(path, numberOfRetries + 1, RETRY_DELAY);
    }
  }, delay);
};

/** Opens the page for which the login was needed. */
const useLinkToLoginRedirect = () => {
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

/** Handles the route parameters with which screens and links open the login. */
export const useLoginRegisterScreen = ({ banner: ownBanner }: { banner?: string }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { params = noParams } =
    useRoute<RouteProp<RootStackParams, typeof ERoute.LOGIN_REGISTER>>();
  const { token, referringScreen = '', login_redirect: redirect, type } = params;
  const banner = params.banner ?? ownBanner;
  const { isLoggedIn } = useCustomer();
  const wasLoggedIn = useWasLoggedIn();
  const { isCurrenlyInPrivateSalesPeriod } = useSalesInfo();
  const { addNotification, dismissAllNotifications } = useNotification();
  const { navigateToLocalizeLink } = useLocalizeLink();
  const { navigateToLink } = useLinkToLoginRedirect();
  const [activeTab, setActiveTab] = useState(params.activeTab ?? EMenuLoginRegister.LOGIN);
  const lastRedirect = useRef('');

  const confirm = (message: string, lasting = {}) =>
    addNotification(NotificationsKey.LOGIN_REGISTER_CONFIRMATIONS, {
      variant: Variant.CONFIRMATION,
      message,
      isNotice: true,
      ...lasting,
    });

  const [isOpenedForReset] = useState(Boolean(token));
  const openReset = useEffectEvent((given: string) => {
    // The token comes from a link. Encoded as one path segment, it can't lead to another page.
    navigateToLocalizeLink(ELinks.RESET_PASSWORD, `/${encodeURIComponent(given)}`);
    // Clears the token, so that the same link works again.
    navigation.setParams({ token: undefined });
  });
  useEffect(() => {
    if (token) openReset(token);
  }, [token]);

  useEffect(() => {
    if (activeTab === EMenuLoginRegister.LOGIN) {
      void logAppEvent(EventType.LoginAppears, referringScreen);
    }
  }, [activeTab, referringScreen]);

  const showBanner = useEffectEvent(confirm);
  useEffect(() => {
    if (banner) showBanner(banner);
  }, [banner]);

  const followRedirect = (route: string) => {
    lastRedirect.current = route;
    navigateToLink({ route, type });
  };
  const isSaleOver = type === ELoginRedirectType.PS && isCurrenlyInPrivateSalesPeriod === false;
  const followOnce = () => {
    if (redirect && redirect !== lastRedirect.current) followRedirect(redirect);
  };
  const followByItself = useEffectEvent(followOnce);
  // If the customer has already opened another screen, the redirect must not take them away from it.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && redirect && (isLoggedIn || isSaleOver)) followByItself();
  }, [isFocused, redirect, isLoggedIn, isSaleOver]);

  const announceSale = useEffectEvent(() =>
    confirm(t('loginRegister.loginToPSNotification'), {
      ctaTitle: t('toast.dismiss'),
      dismissTimeout: 0,
    }),
  );
  useEffect(() => {
    if (type === ELoginRedirectType.PS) announceSale();
  }, [type]);

  const leaveForHome = useEffectEvent(() => {
    if (isOpenedForReset) return;
    navigation.navigate(
      ERoute.TABS,
      { screen: ERoute.TAB_HOME, params: { screen: ERoute.HOME, pop: true } },
      { pop: true },
    );
  });
  useEffect(() => {
    if (wasLoggedIn) leaveForHome();
  }, [wasLoggedIn]);

  return {
    activeTab,
    handleChangeActiveTab(tab: EMenuLoginRegister) {
      setActiveTab(tab);
      // The errors of one form don't apply to the other.
      dismissAllNotifications(NotificationsKey.LOGIN_REGISTER_ERRORS);
    },
    handleClose: () => {
      if (redirect && type === ELoginRedirectType.PS) followRedirect(redirect);
      else navigation.goBack();
    },
    /** Opens the redirect before the form closes this screen. */
    handleLoggedIn: followOnce,
    email: params.email,
    /** After the login, the screen hides its forms while the redirect opens. */
    isLeaving: isLoggedIn && redirect !== undefined,
  };
};
