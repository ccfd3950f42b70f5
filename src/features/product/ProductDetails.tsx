import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { Position, Variant } from '../../base/toast';
import { getFailureMessageKey } from '../../data/errors/networkError';
import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { inertProps } from '../../ui/inertProps';
import { useDimensions } from '../../ui/layout/useDimensions';
import { styleVariables } from '../../ui/styleVariables';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { Notifications } from '../../ui/toasts/NotificationsHost';
import { getCarouselLayout } from './carousel/carouselLayout';
import { ProductCarousel } from './carousel/ProductCarousel';
import { ProductCarouselGallery } from './carousel/ProductCarouselGallery';
import { useCarouselSelection } from './carousel/useCarouselSelection';
import { ProductDrawer } from './drawer/ProductDrawer';
import { useDrawerMotion } from './drawer/useDrawerMotion';
import { ProductGallery } from './gallery/ProductGallery';
import type { ZoomGesture } from './gallery/useGallery';
import { useProductAnalytics } from './useProductAnalytics';
import type { LoadedProductScreen } from './useProductDetailScreen';
import { useScreenLoadTime } from './useScreenLoadTime';

const { $unit } = styleVariables;
/** The visible height of the closed drawer, above the phone's navigation bar. */
const DRAWER_HEIGHT = 156;

/** Dismisses toasts about another product, such as the product of the previous page. */
const useOwnToasts = (productId: string): void => {
  const { dismissAllNotifications } = useNotification();
  useEffect(() => {
    dismissAllNotifications(NotificationsKey.PDP);
    dismissAllNotifications(NotificationsKey.PDP_DRAWER);
  }, [dismissAllNotifications, productId]);
};

/**
 * Shows a toast if the product's details could not be loaded. Without the toast, a page that was opened from
 * a list would look complete.
 */
const useLoadFailureToast = (failure: unknown, retry: () => void): void => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  const show = useEffectEvent(() =>
    addNotification(NotificationsKey.PDP, {
      variant: Variant.ERROR,
      position: Position.BOTTOM,
      message: t(getFailureMessageKey(failure)),
      ctaTitle: t('toast.retry'),
      onPress: retry,
      isNotice: true,
    }),
  );
  const hasFailed = Boolean(failure);
  useEffect(() => {
    if (hasFailed) show();
  }, [hasFailed]);
};

/**
 * The page of a known product: gallery, carousel, and a drawer with the details and the buttons to buy it.
 */
export function ProductDetails(props: LoadedProductScreen) {
  const { product, info, images, place, carousel, initialIndex } = props;
  const navigation = useNavigation();
  const { width } = useSafeAreaFrame();
  const { mainNavBarHeight } = useDimensions();
  const drawerHeight = DRAWER_HEIGHT + mainNavBarHeight;
  const reports = useProductAnalytics(product, info);
  useOwnToasts(place.id);
  useLoadFailureToast(props.failure, props.retry);

  const animatedCarouselIndex = useSharedValue(initialIndex);
  const animatedScrollingCarousel = useSharedValue(false);
  const animatedImageOverlay = useSharedValue(false);
  /** 0 normally, 1 while the gallery is in full screen. */
  const animatedFullScreenValue = useSharedValue(0);
  const [isFullScreen, setIsFullScreen] = useState(false);
  const drawer = useDrawerMotion({ height: drawerHeight, disabled: isFullScreen });

  const { onCarouselImageLoaded, onPDPFirstImageLoad } = useScreenLoadTime(carousel.length === 0);
  const selection = useCarouselSelection({
    products: carousel,
    galleryId: place.gallery.id,
    shownId: place.id,
    animatedCarouselIndex,
    animatedScrollingCarousel,
    animatedImageOverlay,
    onSelectRelatedProduct: props.handleSelectRelatedProduct,
    triggerProductRefetch: props.triggerProductRefetch,
    onFirstProductFirstImageLoad: onPDPFirstImageLoad,
  });

  const handleChangeFullScreen = (isOn: boolean, gesture: ZoomGesture) => {
    if (isOn && gesture !== 'close') reports.logZoom(gesture);
    setIsFullScreen(isOn);
    // In full screen, a swipe moves the enlarged picture, and must not go back to the list.
    navigation.setOptions({ gestureEnabled: Platform.OS === 'ios' && !isOn });
  };

  const carouselStyle = useAnimatedStyle(() => {
    const hidden = animatedFullScreenValue.get();
    return {
      opacity: 1 - hidden,
      transform: [{ translateY: hidden * $unit * 6 }],
      pointerEvents: hidden > 0 ? 'none' : 'auto',
    };
  });

  return (
    <View style={styles.screen}>
      <ProductDrawer
        {...props}
        height={drawerHeight}
        reports={reports}
        motion={drawer}
        disabled={isFullScreen}
        showCarouselProduct={selection.showCarouselProduct}
        isShownInCarousel={selection.isShownInCarousel}
        animatedCarouselIndex={animatedCarouselIndex}
        animatedHiddenValue={animatedFullScreenValue}
      >
        <View {...inertProps(drawer.isOpen)} style={[styles.page, { paddingBottom: drawerHeight }]}>
          <View style={styles.pictures}>
            <ProductGallery
              label={product.name}
              images={images}
              animatedFullScreenValue={animatedFullScreenValue}
              animatedImageOverlay={animatedImageOverlay}
              // If a double tap opens the page, the second tap lands on the picture. It must not open the
              // full screen.
              fullScreenDisabled={drawer.isInHand || !props.hasOpened}
              onChangeFullScreen={handleChangeFullScreen}
              onFirstGalleryImageLoaded={selection.handleFirstGalleryImageLoaded}
            />
            {carousel.length > 0 ? (
              <ProductCarouselGallery
                products={carousel}
                animatedCarouselIndex={animatedCarouselIndex}
                animatedImageOverlay={animatedImageOverlay}
              />
            ) : null}
          </View>
          <Animated.View
            {...inertProps(isFullScreen)}
            style={[{ height: getCarouselLayout(width).height }, carouselStyle]}
          >
            {carousel.length > 0 ? (
              <ProductCarousel
                products={carousel}
                initialIndex={initialIndex}
                animatedCarouselIndex={animatedCarouselIndex}
                animatedScrollingCarousel={animatedScrollingCarousel}
                animatedImageOverlay={animatedImageOverlay}
                onChangeProduct={selection.handleChangeProduct}
                onCarouselIndexChange={selection.handleCarouselIndexChange}
                onAllImagesAreLoaded={reports.logAllImages}
                onCarouselImageLoaded={onCarouselImageLoaded}
              />
            ) : null}
          </Animated.View>
          <Notifications
            notificationsKey={NotificationsKey.PDP}
            positionStyles={{ [Position.BOTTOM]: { bottom: drawerHeight } }}
          />
        </View>
      </ProductDrawer>
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault', overflow: 'hidden' },
  page: { flex: 1 },
  // In full screen, the gallery covers the carousel below it.
  pictures: { flex: 1, zIndex: 1 },
});
