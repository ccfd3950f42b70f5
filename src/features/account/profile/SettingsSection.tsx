import { useNavigation } from '@react-navigation/native';

import { genderToLabel } from '../../../data/products/genders';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { useCustomer } from '../../../state/customer';
import { ESvg } from '../../../ui/icons/svgNames';
import { layoutShifts } from '../../../ui/layoutShifts';
import { SectionActionItem } from '../../../ui/SectionActionItem';
import { appTestIDs } from '../../../ui/testIDs';
import { useNotification } from '../../../ui/toasts/notifications';
import { useLocalizeLink } from '../../website/useLocalizeLink';
import { ELinks } from '../../website/websiteLinks';
import { ProfileSection } from '../ProfileSection';
import { CountryRow } from './CountryRow';
import { departmentLabel } from './profileLabels';

const ids = appTestIDs.Profile;

type SettingsSectionProps = {
  onPressNotifications: () => void;
  onPressLocation: () => void;
  onDeleteAccount?: () => void;
  onLoggedOut: () => void;
};

export function SettingsSection({
  onPressNotifications,
  onPressLocation,
  onDeleteAccount,
  onLoggedOut,
}: SettingsSectionProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { isLoggedIn, preferredGender, handleLogout } = useCustomer();
  const { navigateToLocalizeLink } = useLocalizeLink();

  const { dismissResultNotifications } = useNotification();

  const logOut = () => {
    dismissResultNotifications();
    // Other rows move to this place.
    layoutShifts.reportMove();
    void handleLogout();
    onLoggedOut();
  };

  return (
    <ProfileSection label={t('profile.settings')} testID={ids.settingsOptionHeading}>
      <SectionActionItem
        label={t('profile.preference', {
          preference: departmentLabel(genderToLabel(preferredGender, t)),
        })}
        testID={ids.shopPreferencesOption}
        onPress={() => navigation.navigate(ERoute.SHOP_PREFERENCE)}
      />
      {isLoggedIn ? (
        <SectionActionItem
          label={t('profile.accountDetails')}
          icon={ESvg.WEBLINK}
          testID={ids.accountDetailsOption}
          onPress={() => navigateToLocalizeLink(ELinks.ACCOUNT_DETAILS)}
        />
      ) : null}
      <SectionActionItem
        label={t('profile.notification')}
        testID={ids.notificationsOption}
        onPress={onPressNotifications}
      />
      {isLoggedIn ? (
        <SectionActionItem
          label={t('profile.email')}
          icon={ESvg.WEBLINK}
          testID={ids.emailOption}
          onPress={() => navigateToLocalizeLink(ELinks.EMAIL_PREFERENCE)}
        />
      ) : null}
      <SectionActionItem
        label={t('profile.locationService')}
        testID={ids.locationServicesOption}
        onPress={onPressLocation}
      />
      <CountryRow />
      {isLoggedIn && onDeleteAccount ? (
        <SectionActionItem
          label={t('profile.deleteAccount')}
          icon={ESvg.WEBLINK}
          testID={ids.deleteAccount}
          onPress={onDeleteAccount}
        />
      ) : null}
      {isLoggedIn ? (
        <SectionActionItem
          label={t('profile.logout')}
          shouldShowIcon={false}
          testID={ids.logoutButton}
          onPress={logOut}
        />
      ) : null}
    </ProfileSection>
  );
}
