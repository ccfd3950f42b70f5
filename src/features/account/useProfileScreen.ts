/*
 * Supplies the profile screen with its handlers and flags. The two permission handlers either ask
 * for a permission or open the system's settings, depending on whether asking can still have an
 * effect. Separately, the loyalty profile is fetched again when the screen regains focus, with a
 * ref that tells a first visit from a return.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { settings } from '../../base/settings/settings';
import { Language } from '../../i18n/languages';
import { useLanguage } from '../../i18n/useLanguage';
import { ERoute } from '../../navigation/routes';
import { deviceInfo } from '../../platform/deviceInfo';
import { ignoreErrors } from '../../platform/ignoreErrors';
import { permissions } from '../../platform/permissions';
import { useLoyalty } from '../loyalty/useLoyalty';
import {
  getPermission,
  LocationPermission,
  requestPermission,
} from '../onboarding/locationPermission';
import { PushModule } from '../onboarding/pushModule';
import { registerDevice } from '../onboarding/registerDevice';

const isTestBuild = settings.qaDebug === 'true' || deviceInfo.installer === 'TestFlight';

/**
 * The `Record` type makes the compiler demand an entry for each language. An entry may still be
 * empty, and then the fallback below applies.
 */
const DeleteAccountLinkByLanguage: Readonly<Record<Language, string>> = {
  [Language.en]: settings.deleteAccountOneTrustEn,
  [Language.fr]: settings.deleteAccountOneTrustFr,
  [Language.ja]: settings.deleteAccountOneTrustJa,
  [Language.ko]: settings.deleteAccountOneTrustKo,
  [Language.zh]: settings.deleteAccountOneTrustZh,
};

/** The URL of the page to delete an account. If this language has no page, the English one is used. */
const deleteAccountLink = (language: Language): string =>
  DeleteAccountLinkByLanguage[language] || DeleteAccountLinkByLanguage[Language.en];

const AUTHORIZED = 1;
const isAndroid = () => deviceInfo.platform === 'android';

/** iOS asks the customer only once. After that, only the system's settings can change the permission. */
const handleNotificationService = () =>
  ignoreErrors(async () => {
    // Android goes straight to the settings, and the device isn't registered again on this path.
    if (isAndroid()) {
      await permissions.openSettings();
      return;
    }
    // The order matters: the request runs only if the permission isn't authorized yet. Already
    // authorized means settings without a request. Otherwise the customer is asked: a grant skips
    // the settings, and a refusal, whether given now or earlier, opens them.
    const isDecided =
      (await PushModule.hasPermission()) === AUTHORIZED ||
      !(await PushModule.requestPushNotificationsPermission());
    if (isDecided) await permissions.openSettings();
    // Runs after either outcome, once the permission steps are finished.
    await registerDevice();
  });

const handleLocationService = () =>
  ignoreErrors(async () => {
    const permission = await getPermission();
    // DENIED counts as decided only on Android. Elsewhere it leads to `requestPermission`, as does
    // any status not listed here.
    const isDecided =
      permission === LocationPermission.GRANTED ||
      permission === LocationPermission.BLOCKED ||
      (permission === LocationPermission.DENIED && isAndroid());
    if (isDecided) await permissions.openSettings();
    else await requestPermission();
  });

export const useProfileScreen = () => {
  const navigation = useNavigation();
  const { language } = useLanguage();
  const { refetchLoyaltyProfile, ...loyalty } = useLoyalty();
  const isLoyaltyShown = loyalty.isLoyaltyEnabledForCustomer || loyalty.isLoyaltyMissing;

  const hasBeenShown = useRef(false);
  // An effect event reads the latest loyalty state without being a dependency, so a change of that
  // state alone doesn't trigger a refetch; only a change of focus does.
  const refreshLoyalty = useEffectEvent(() => {
    // On the first visit, the query starts by itself.
    if (hasBeenShown.current && isLoyaltyShown) refetchLoyaltyProfile();
    // Must come after the check above, or the first visit would already count as a return. It is
    // set even if loyalty isn't shown, so a later visit can refetch.
    hasBeenShown.current = true;
  });
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) refreshLoyalty();
  }, [isFocused]);

  const uri = deleteAccountLink(language);
  return {
    shouldShowLogoutMessage: loyalty.shouldShowLogoutMessage,
    isLoyaltyShown,
    // `void` drops the promise, so the press handler returns nothing.
    handleNotificationService: () => void handleNotificationService(),
    handleLocationService: () => void handleLocationService(),
    /** `undefined` if this build has no page to delete an account. */
    handleDeleteAccount: uri ? () => navigation.navigate(ERoute.WEB_VIEW, { uri }) : undefined,
    isTestBuild,
  };
};
