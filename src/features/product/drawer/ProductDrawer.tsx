/*
 * Connects the loaded product, the drawer's motion and the buying state to the views of the page.
 * The product summary fills the labels from the first render, while info may come later, so
 * renderInfo switches between details, failure and loading. The state from useAddToBagOrWishlist
 * drives the buy buttons and the size sheet, and an open sheet makes the rest of the page inert.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import type { SharedValue } from 'react-native-reanimated';

import { useStableFunction } from '../../../base/useStableFunction';
import type { ProductSummary } from '../../../data/products/productSummary';
import { hasSizeGuide } from '../../../data/sizes/sizeChart';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { createStyles } from '../../../ui/createStyles';
import { InertContent } from '../../../ui/feedback/InertContent';
import { LoadFailure } from '../../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../../ui/feedback/LoadingIndicator';
import { styleVariables } from '../../../ui/styleVariables';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { Notifications } from '../../../ui/toasts/NotificationsHost';
import { ProductHeader } from '../ProductHeader';
import type { ProductAnalytics } from '../useProductAnalytics';
import type { LoadedProductScreen } from '../useProductDetailScreen';
import { ProductWidgets } from '../widgets/ProductWidgets';
import { BuyButtons } from './BuyButtons';
import { ProductDescriptionDrawer } from './ProductDescriptionDrawer';
import { ProductDescriptionInfos } from './ProductDescriptionInfos';
import { ProductDescriptions } from './ProductDescriptions';
import { ProductSizeOverlay } from './ProductSizeOverlay';
import { getSizesInStock } from './sizeStock';
import { useAddToBagOrWishlist } from './useAddToBagOrWishlist';
import type { DrawerMotion } from './useDrawerMotion';

const { $unit } = styleVariables;

type ProductDrawerProps = LoadedProductScreen & {
  /** The height of the closed drawer. */
  height: number;
  reports: ProductAnalytics;
  motion: DrawerMotion;
  disabled: boolean;
  /** Makes the page show the carousel's product at once. Returns whether the page had to change. */
  showCarouselProduct: () => boolean;
  isShownInCarousel: (productId: string) => boolean;
  animatedCarouselIndex: SharedValue<number>;
  animatedHiddenValue: SharedValue<number>;
  /** The pictures behind the drawer. */
  children: ReactNode;
};

/**
 * Everything on the product page except the pictures: the drawer, the header and the sheet with the sizes.
 */
export function ProductDrawer({
  product,
  info,
  stock,
  failure,
  retry,
  carousel,
  initialIndex,
  widgets,
  height,
  reports,
  motion,
  disabled,
  showCarouselProduct,
  isShownInCarousel,
  animatedCarouselIndex,
  animatedHiddenValue,
  handleBack,
  handleOpenBag,
  handlePressBrand,
  handlePressCategory,
  children,
}: ProductDrawerProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const buying = useAddToBagOrWishlist({
    product,
    info,
    motion,
    reports,
    showCarouselProduct,
    isShownInCarousel,
  });
  // Undefined until info is there, and until then the product doesn't count as sold out. After
  // that, every size must have a stock of 0: stocks 0 and 3 keep the buy buttons. An empty list
  // counts as sold out, because `every` is true for it.
  const sizes = info && getSizesInStock(info.sizeDetails, stock);

  const { gender, brandId, categoryId, productCode, name } = reports.names;
  // Joined into a string so that the effect compares values: a new object with the same names
  // doesn't report again, but another product code does.
  const viewed = [gender, brandId, categoryId, productCode, name].join();
  const reportDetails = useEffectEvent(() => reports.logDetails());
  // Closing the drawer runs the effect too, hence the check. Opening it again for the same product
  // reports again.
  useEffect(() => {
    if (motion.isOpen) reportDetails();
  }, [motion.isOpen, viewed]);

  // A stable function: otherwise the names and prices of the whole carousel would render again.
  const pressBrand = useStableFunction((seen: ProductSummary) => {
    // During a swipe the pressed product can differ from the page's product, so it is passed on.
    // Without a brandId nothing is logged, but the press is still handled.
    if (seen.brandId) reports.logBrand();
    handlePressBrand(seen);
  });
  const sizeChart = info?.sizeChartData;
  // Takes the report as an argument because the guide opens from two places, the drawer and the
  // size sheet, and each logs in its own way.
  const openSizeGuide =
    sizeChart && hasSizeGuide(sizeChart)
      ? (report: () => void) => {
          report();
          navigation.navigate(ERoute.SIZE_GUIDE, sizeChart);
        }
      : undefined;

  // With an empty carousel, the page's product is the only entry, at initialIndex. If that is 3,
  // the entry gets index 3 + 0 = 3 and shows while the shared index is 3; a firstIndex of 0 would
  // hide it.
  const labels = (
    <>
      <ProductDescriptions
        animatedCarouselIndex={animatedCarouselIndex}
        products={carousel.length > 0 ? carousel : [product]}
        firstIndex={carousel.length > 0 ? 0 : initialIndex}
        shown={product}
        onPressBrand={pressBrand}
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
  );

  const renderInfo = () => {
    // Info comes before failure, so details that are there stay even if a failure is set. The
    // widgets are mounted only while the drawer is open.
    if (info) {
      return (
        <>
          <ProductDescriptionInfos
            info={info}
            openSizeGuide={
              openSizeGuide &&
              (() =>
                openSizeGuide(
                  () => void logAppEvent(EventType.ProductDetailsPageSizeguidepageClicked),
                ))
            }
          />
          {motion.isOpen ? (
            <ProductWidgets
              product={product}
              info={info}
              {...widgets}
              onPressBrand={() => pressBrand(product)}
              onPressCategory={handlePressCategory}
            />
          ) : null}
        </>
      );
    }
    // The indicator is announced only in the open drawer, because the closed one hides it.
    return failure ? (
      <LoadFailure error={failure} onRetry={retry} />
    ) : (
      <LoadingIndicator
        label={t('activityIndicator.loading')}
        isAnnounced={motion.isOpen}
        style={styles.loading}
      />
    );
  };

  // The notifications and the sheet sit outside InertContent, or an open sheet would make itself
  // inert. With a single size the sheet gets an empty list, because it takes undefined as still
  // loading or failed.
  return (
    <>
      <InertContent isInert={buying.isSheetOpen}>
        {children}
        <ProductDescriptionDrawer
          motion={motion}
          animatedHiddenValue={animatedHiddenValue}
          disabled={disabled}
          labelsHeight={height - $unit * 6}
          labels={labels}
        >
          {renderInfo()}
        </ProductDescriptionDrawer>
        <ProductHeader
          animationValue={motion.animationValue}
          animatedHiddenValue={animatedHiddenValue}
          isDrawerOpen={motion.isOpen}
          isCovered={disabled}
          onPress={motion.handleHeaderPress}
          onBack={handleBack}
          onOpenBag={handleOpenBag}
        />
      </InertContent>
      <Notifications notificationsKey={NotificationsKey.PDP_DRAWER} />
      <ProductSizeOverlay
        isOpen={buying.isSheetOpen}
        close={buying.closeSheet}
        sizes={buying.hasOneSize ? [] : sizes}
        failure={failure}
        onRetry={retry}
        onSizePress={buying.handleSizePress}
        openSizeGuide={openSizeGuide && (() => openSizeGuide(buying.logSizeGuideFromSheet))}
      />
    </>
  );
}

const styles = createStyles({ loading: { marginTop: '$unit * 10' } });
