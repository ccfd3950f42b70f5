import { type RouteProp, useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { useScreenPrefetch } from '../../data/useScreenPrefetch';
import { useTranslation } from '../../i18n/useTranslation';
import type { DraftOrderParams } from '../../navigation/routeParams';
import type { ERoute } from '../../navigation/routes';
import { createStyles, invisible } from '../../ui/createStyles';
import { InertContent } from '../../ui/feedback/InertContent';
import { LoadingOverlay } from '../../ui/feedback/LoadingOverlay';
import { TouchBlocker } from '../../ui/feedback/TouchBlocker';
import { ModalWithTitle } from '../../ui/headers/ModalWithTitle';
import { useDimensions } from '../../ui/layout/useDimensions';
import { appTestIDs } from '../../ui/testIDs';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useCheckout } from './checkout';
import { CheckoutForm } from './screen/CheckoutForm';
import { PlaceOrderFooter } from './screen/PlaceOrderFooter';
import { useCheckoutScreen } from './screen/useCheckoutScreen';
import { useLeaveCheckout } from './screen/useLeaveCheckout';

const ids = appTestIDs.Checkout;

/** Requests the prices while the checkout screen is still being rendered. Renders nothing itself. */
export const CheckoutPrefetch = () => {
  const { params } = useRoute<RouteProp<DraftOrderParams, typeof ERoute.START_CHECKOUT>>();
  const { prefetchOrder } = useCheckout();
  useScreenPrefetch(() => prefetchOrder({ ...params }));
  // The server's first answer may send the customer back to the bag before `CheckoutScreen` is mounted.
  useLeaveCheckout();
  return null;
};

export const CheckoutScreen = () => {
  const { t } = useTranslation();
  const { headerAndStatusBarHeight: top } = useDimensions();
  const checkout = useCheckoutScreen();
  const { isLoading, isCovered, isPriceMissing } = checkout;
  return (
    <View style={styles.screen}>
      <InertContent isInert={isCovered && checkout.isPriced}>
        <ModalWithTitle
          headerProps={{
            leftButton: {
              label: t('header.back'),
              onPress: checkout.handleBack,
              testID: ids.backButton,
            },
            rightButton: {
              label: t('header.contact'),
              onPress: checkout.handleContactLink,
              testID: ids.contactUsButton,
            },
          }}
          title={t('checkout.navigationTitle')}
          titleTestID={ids.heading}
          notificationsKey={NotificationsKey.CHECKOUT}
          footerContent={
            <View style={!checkout.isPriced && styles.invisible}>
              <PlaceOrderFooter isLoading={isLoading} isCovered={isCovered || isPriceMissing} />
            </View>
          }
        >
          <View style={!checkout.isPriced && styles.invisible}>
            <CheckoutForm
              loyaltyPoints={checkout.loyaltyPoints}
              onImageLoadEnded={checkout.onImageLoadEnded}
            />
          </View>
        </ModalWithTitle>
      </InertContent>
      {isCovered ? (
        // Until the first prices have arrived, the overlay leaves the back button visible.
        <LoadingOverlay
          opaque
          // If the payment page or the confirmation is in front, screen readers must not announce this
          // overlay.
          isAnnounced={isLoading}
          style={!checkout.isPriced && { top }}
        />
      ) : isLoading ? (
        // Blocks touches on prices and choices that are about to change.
        <TouchBlocker />
      ) : null}
    </View>
  );
};

const styles = createStyles({ screen: { flex: 1 }, invisible });
