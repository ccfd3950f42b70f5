import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { settings } from '../../base/settings/settings';
import { useLanguage } from '../../i18n/useLanguage';
import { ERoute } from '../../navigation/routes';
import { deviceInfo } from '../../platform/deviceInfo';
import { useLoyalty } from '../loyalty/useLoyalty';
import { deleteAccountLink } from './profile/deleteAccountLinks';
import { handleLocationService, handleNotificationService } from './profile/permissionRows';

const isTestBuild = settings.qaDebug === 'true' || deviceInfo.installer === 'TestFlight';

export const useProfileScreen = () => {
  const navigation = useNavigation();
  const { language } = useLanguage();
  const { isLoyaltyEnabledForCustomer, refetchLoyaltyProfile, ...loyalty } = useLoyalty();

  const hasBeenShown = useRef(false);
  const refreshLoyalty = useEffectEvent(() => {
    // The first showing asks by itself.
    if (hasBeenShown.current && isLoyaltyEnabledForCustomer) refetchLoyaltyProfile();
    hasBeenShown.current = true;
  });
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) refreshLoyalty();
  }, [isFocused]);

  const uri = deleteAccountLink(language);
  return {
    shouldShowLogoutMessage: loyalty.shouldShowLogoutMessage,
    isLoyaltyShown: isLoyaltyEnabledForCustomer || loyalty.isAwaited,
    handleNotificationService: () => void handleNotificationService(),
    handleLocationService: () => void handleLocationService(),
    /** Missing in a build that knows no such page. */
    handleDeleteAccount: uri ? () => navigation.navigate(ERoute.WEB_VIEW, { uri }) : undefined,
    isTestBuild,
  };
};
