import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Platform, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import type { ProductSummary } from '../../data/products/productSummary';
import { hasSizeGuide } from '../../data/sizes/sizeChart';
import { useTranslation } from '../../i18n/useTranslation';
import { ERoute } from '../../navigation/routes';
import { NotificationsKey } from '../../state/notificationChannels';
import { Notifications } from '../../state/NotificationsHost';
import { Position } from '../../state/toast';
import { createStyles } from '../../ui/createStyles';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { useDimensions } from '../../ui/layout/useDimensions';
import { styleVariables } from '../../ui/styleVariables';
import { BuyButtons } from './drawer/BuyButtons';
import { ProductDescriptionDrawer } from './drawer/ProductDescriptionDrawer';
import { ProductDescriptionInfos } from './drawer/ProductDescriptionInfos';
import { ProductDescriptions } from './drawer/ProductDescriptions';
import { ProductSizeOverlay } from './drawer/ProductSizeOverlay';
import { getSizesInStock } from './drawer/sizeStock';
import { useBuying } from './drawer/useBuying';
import { useDrawerMotion } from './drawer/useDrawerMotion';
import { ProductGallery } from './gallery/ProductGallery';
import type { ZoomGesture } from './gallery/useGallery';
import { ProductHeader } from './ProductHeader';
import type { useProductDetailScreen } from './useProductDetailScreen';
import { useProductReports } from './useProductReports';

const { $unit } = styleVariables;
/** What shows of the closed drawer above the phone's own bar. */
const DRAWER_HEIGHT = 156;

type ProductDetailsProps = Omit<
  ReturnType<typeof useProductDetailScreen>,
  'product' | 'isDrawn'
> & { product: ProductSummary };

/** The picture as large as the phone allows, and under it what the customer needs to buy the piece. */
export function ProductDetails({
  product,
  info,
  images,
  stock,
  failure,
  retry,
  handleBack,
  handleOpenBag,
  handlePressBrand,
}: ProductDetailsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { mainNavBarHeight } = useDimensions();
  const height = DRAWER_HEIGHT + mainNavBarHeight;

  const animatedCarouselIndex = useSharedValue(0);
  const animatedImageOverlay = useSharedValue(false);
  /** 0 in the page, 1 while the gallery has the screen to itself. */
  const animatedFullScreenValue = useSharedValue(0);
  const [isFullScreen, setIsFullScreen] = useState(false);
  const [isDrawerPulled, setIsDrawerPulled] = useState(false);
  const motion = useDrawerMotion({
    height,
    disabled: isFullScreen,
    onPanStatusChange: setIsDrawerPulled,
  });

  const reports = useProductReports(product, info);
  const buying = useBuying({ info, motion, reports });
  const sizes = info && getSizesInStock(info.sizeDetails, stock);

  const handleChangeFullScreen = (isOn: boolean, gesture: ZoomGesture) => {
    if (isOn && gesture !== 'close') reports.logZoom(gesture);
    setIsFullScreen(isOn);
    // A swipe over an enlarged picture would lead back to the list.
    navigation.setOptions({ gestureEnabled: Platform.OS === 'ios' && !isOn });
  };

  const sizeChart = info?.sizeChartData;
  const openSizeGuide =
    sizeChart && hasSizeGuide(sizeChart)
      ? () => navigation.navigate(ERoute.SIZE_GUIDE, sizeChart)
      : undefined;

  return (
    <View style={styles.screen}>
      <View style={[styles.page, { paddingBottom: height }]}>
        <ProductGallery
          label={product.name}
          images={images}
          animatedFullScreenValue={animatedFullScreenValue}
          animatedImageOverlay={animatedImageOverlay}
          fullScreenDisabled={isDrawerPulled}
          onChangeFullScreen={handleChangeFullScreen}
          onFirstGalleryImageLoaded={() => {}}
        />
        <Notifications
          notificationsKey={NotificationsKey.PDP}
          positionStyles={{ [Position.BOTTOM]: { bottom: height } }}
        />
      </View>
      <ProductDescriptionDrawer
        motion={motion}
        animatedHiddenValue={animatedFullScreenValue}
        disabled={isFullScreen}
        labelsHeight={height - $unit * 6}
        labels={
          <>
            <ProductDescriptions
              animatedCarouselIndex={animatedCarouselIndex}
              products={[product]}
              shownId={product.id}
              onPressBrand={handlePressBrand}
            />
            <BuyButtons
              isUnavailable={product.isUnavailable}
              isOutOfStock={sizes?.every((size) => size.stock === 0) ?? false}
              isCartLoading={buying.isCartLoading}
              isWishlistLoading={buying.isWishlistLoading}
              onPressAddToBag={buying.handlePressAddToBag}
              onPressAddToWishlist={buying.handlePressAddToWishlist}
            />
          </>
        }
      >
        {info ? (
          <ProductDescriptionInfos info={info} openSizeGuide={openSizeGuide} />
        ) : failure ? (
          <LoadFailure error={failure} onRetry={retry} />
        ) : (
          <LoadingIndicator label={t('activityIndicator.loading')} style={styles.loading} />
        )}
      </ProductDescriptionDrawer>
      <ProductHeader
        animationValue={motion.animationValue}
        animatedHiddenValue={animatedFullScreenValue}
        isDrawerOpen={motion.isOpen}
        onPress={motion.handleHeaderPress}
        onBack={handleBack}
        onOpenBag={handleOpenBag}
      />
      <Notifications notificationsKey={NotificationsKey.PDP_DRAWER} />
      <ProductSizeOverlay
        isOpen={buying.isSheetOpen}
        close={buying.closeSheet}
        sizes={sizes}
        failure={failure}
        onRetry={retry}
        onSizePress={buying.handleSizePress}
        openSizeGuide={openSizeGuide}
      />
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault', overflow: 'hidden' },
  page: { flex: 1 },
  loading: { marginTop: '$unit * 10' },
});
