import { type RouteProp, useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { useScreenPrefetch } from '../../data/useScreenPrefetch';
import { useTranslation } from '../../i18n/useTranslation';
import type { DraftOrderParams } from '../../navigation/routeParams';
import type { ERoute } from '../../navigation/routes';
import { createStyles, invisible } from '../../ui/createStyles';
import { TouchBlocker } from '../../ui/feedback/TouchBlocker';
import { LoadingOverlay } from '../../ui/feedback/LoadingOverlay';
import { InertContent } from '../../ui/feedback/InertContent';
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

/** Draws nothing: it has the price worked out while the checkout is still to be drawn. */
export const CheckoutPrefetch = () => {
  const { params } = useRoute<RouteProp<DraftOrderParams, typeof ERoute.START_CHECKOUT>>();
  const { prefetchOrder } = useCheckout();
  useScreenPrefetch(() => prefetchOrder({ ...params }));
  // The answer may come before the screen, and lead back to the bag.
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
        // The way back stays in sight until there is something to pay.
        <LoadingOverlay
          opaque
          // Screen readers hear the payment page or the thanks instead.
          isAnnounced={isLoading}
          style={!checkout.isPriced && { top }}
        />
      ) : isLoading ? (
        // What is about to change can't be pressed.
        <TouchBlocker />
      ) : null}
    </View>
  );
};

const styles = createStyles({ screen: { flex: 1 }, invisible });
