import {
  type NavigationProp,
  type RouteProp,
  useNavigation,
  useNavigationState,
  useRoute,
} from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { EFilterType, type Gender } from '../../base/enums';
import type { ProductListingFilters } from '../../data/catalogue/listingParams';
import type { ProductSummary } from '../../data/products/productSummary';
import { openBag } from '../../navigation/openBag';
import { openListing } from '../../navigation/openListing';
import type { ShopStackParams } from '../../navigation/routeParams';
import { ERoute } from '../../navigation/routes';
import { useRecentlyViewedProducts } from '../../state/recentlyViewedProducts';
import { timings } from '../../ui/timings';
import { useCarouselProducts } from './carousel/useCarouselProducts';
import { moveTo, deriveProductPage, type ProductPlace, stopAt, toBrandFilter } from './productPage';
import { useProductData } from './useProductData';
import { useProductEffect } from './useProductEffect';

const nothing: readonly ProductSummary[] = [];

type ProductRoute = typeof ERoute.PRODUCT_DETAIL;

/**
 * How many pages below the open one stay rendered. Deeper pages show only a loading overlay, to free the
 * memory of their pictures.
 */
const DEEPEST_RENDERED = 1;

const useIsRendered = (routeKey: string) =>
  useNavigationState(({ routes }) => {
    const place = routes.findIndex(({ key }) => key === routeKey);
    // A page that is closing is no longer in `routes`, but stays rendered while it slides out.
    return place < 0 || routes.length - 1 - place <= DEEPEST_RENDERED;
  });

/** False while the page slides in: work for parts that aren't visible yet would disturb the animation. */
const useHasOpened = () => {
  const [hasOpened, setHasOpened] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasOpened(true), timings.time500);
    return () => clearTimeout(timer);
  }, []);
  return hasOpened;
};

export const useProductDetailScreen = () => {
  const navigation = useNavigation<NavigationProp<ShopStackParams, ProductRoute>>();
  const { key, params } = useRoute<RouteProp<ShopStackParams, ProductRoute>>();
  const isRendered = useIsRendered(key);
  const hasOpened = useHasOpened();
  const { addViewedProduct } = useRecentlyViewedProducts();

  const [place, setPlace] = useState<ProductPlace>();
  const id = place?.routeId === params.id ? place.id : params.id;
  const { answers, ...questions } = useProductData({
    id,
    productCode: (place ?? params).product?.productCode,
    skip: !isRendered,
    hasOpened,
  });
  const page = deriveProductPage(place, { params, answers });
  if (page.place !== place) setPlace(page.place);
  const { product, info } = page;
  /** The position of the shown product in the carousel. */
  const index = params.relatedProductIndex ?? 0;
  const { gallery } = page.place;
  const carousel = useCarouselProducts({
    id: params.id,
    opened: page.place.id === params.id ? product : params.product,
    onShow: { id: gallery.id, index, product: page.place.id === gallery.id ? product : undefined },
    skip: !isRendered,
  });

  useProductEffect(page.effect);
  // Undefined until the product is known, and for a link that doesn't lead to a product.
  const viewedId = product?.id;
  const countView = useEffectEvent(addViewedProduct);
  useEffect(() => {
    if (!viewedId) return undefined;
    const timer = setTimeout(() => countView(viewedId), timings.time3000);
    return () => clearTimeout(timer);
  }, [viewedId]);

  /** Opens a listing from which the customer comes back to the product. */
  const openNested = (gender: Gender | undefined, filters: ProductListingFilters) => {
    if (gender) openListing({ nested: true, gender, filters });
  };

  return {
    ...questions,
    ...page,
    carousel: hasOpened ? carousel : nothing,
    /** Where the carousel begins if the page is rendered again after the customer has come back. */
    initialIndex: index,
    isRendered,
    hasOpened,
    handleSelectRelatedProduct: (selected: ProductSummary, index: number) => {
      navigation.setParams({ relatedProductIndex: index });
      setPlace(stopAt(page.place, selected));
    },
    triggerProductRefetch: (selected: ProductSummary) => {
      if (String(selected.id) !== page.place.id) setPlace(moveTo(page.place, selected));
    },
    handleBack: () => {
      if (navigation.canGoBack()) navigation.goBack();
    },
    handleOpenBag: () => openBag({ previousPDPProductId: page.place.id }),
    handlePressBrand: ({ brandId, brandName, gender }: ProductSummary) => {
      if (brandId) openNested(gender, { brands: [toBrandFilter(brandId, brandName)] });
    },
    handlePressCategory: () => {
      if (!info?.categoryId) return;
      const { categoryId: id, categoryName: title } = info;
      openNested(product?.gender, { categories: [{ id, title, type: EFilterType.CATEGORIES }] });
    },
  };
};

/** The screen's data once the product is known, from a list or from the catalogue. */
export type LoadedProductScreen = Omit<
  ReturnType<typeof useProductDetailScreen>,
  'product' | 'isRendered'
> & { product: ProductSummary };
