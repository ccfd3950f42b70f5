import { useNavigation, useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { padSingleDigit } from '../../base/numbers';
import { useTranslation } from '../../i18n/useTranslation';
import { openBag } from '../../navigation/openBag';
import { ERoute } from '../../navigation/routes';
import { useCustomer } from '../../state/customer';
import { createStyles } from '../../ui/createStyles';
import { Header } from '../../ui/headers/Header';
import { VisuallyHiddenTitle } from '../../ui/headers/VisuallyHiddenTitle';
import { useDimensions } from '../../ui/layout/useDimensions';
import { SectionActionItem } from '../../ui/SectionActionItem';
import { appTestIDs } from '../../ui/testIDs';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { Notifications } from '../../ui/toasts/NotificationsHost';
import { useCart } from '../bag/cart';
import { LoyaltyProfileSection } from '../loyalty/LoyaltyProfileSection';
import { OrderHistoryWidget } from '../orders/OrderHistoryWidget';
import { usePrefetchOrders } from '../orders/useOrderHistory';
import { ProfileLoginWidget } from './profile/ProfileLoginWidget';
import { SettingsSection } from './profile/SettingsSection';
import { SupportSection } from './profile/SupportSection';
import { WishlistWidget } from './profile/WishlistWidget';
import { ProfileSection } from './ProfileSection';
import { useProfileScreen } from './useProfileScreen';

const ids = appTestIDs.Home;

/** Renders nothing: it prefetches the latest orders while the profile is being rendered. */
export const ScreenPrefetch = () => {
  usePrefetchOrders();
  return null;
};

export const ProfileScreen = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { isLoggedIn, preferredGender } = useCustomer();
  const { cartCount } = useCart();
  const { bottomNavHeight } = useDimensions();
  const profile = useProfileScreen();
  const scrollView = useRef<ScrollView>(null);
  useScrollToTop(scrollView);

  const openSearch = () =>
    navigation.navigate(ERoute.SEARCH, {
      gender: preferredGender ?? undefined,
      sourceScreen: ERoute.PROFILE,
    });

  return (
    <View style={styles.screen}>
      <VisuallyHiddenTitle>{t('mainNavigation.profile')}</VisuallyHiddenTitle>
      <Notifications notificationsKey={NotificationsKey.PROFILE_SCREEN} />
      <Header
        transparent
        leftButton={{ label: t('header.search'), onPress: openSearch, testID: ids.searchButton }}
        rightButton={{
          label: t('header.bag', { items: padSingleDigit(cartCount) }),
          onPress: () => openBag(),
          testID: ids.bagButton,
        }}
      />
      <ScrollView
        ref={scrollView}
        // Without this, the first tap in the list of countries would only close the keyboard.
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={[styles.content, { paddingBottom: bottomNavHeight }]}
      >
        {isLoggedIn ? (
          <>
            {profile.isLoyaltyShown ? <LoyaltyProfileSection /> : null}
            <WishlistWidget />
          </>
        ) : (
          <ProfileLoginWidget isLoyaltyEnabled={profile.shouldShowLogoutMessage} />
        )}
        <OrderHistoryWidget />
        <SettingsSection
          onPressNotifications={profile.handleNotificationService}
          onPressLocation={profile.handleLocationService}
          onDeleteAccount={profile.handleDeleteAccount}
          onLoggedOut={() => scrollView.current?.scrollTo({ y: 0 })}
        />
        <SupportSection />
        {profile.isTestBuild ? (
          <ProfileSection label="QA Debug">
            <SectionActionItem
              label="Open QA Debug Screen"
              onPress={() => navigation.navigate(ERoute.QA_DEBUG)}
            />
          </ProfileSection>
        ) : null}
      </ScrollView>
    </View>
  );
};

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  body: { flex: 1 },
  content: { paddingTop: '$unit * 4', gap: '$unit * 6' },
});
