import type { HomeWidget } from '../../base/quenta/homePageResponse';
import { HEADER_HEIGHT } from '../../ui/headers/HeaderMedium';
import { styleVariables } from '../../ui/styleVariables';
import { ITEM_NAME_LINE_HEIGHT, NEXT_LINE_INDENT } from './widgets/brandNameLines';
import { HERO_HEIGHT, HOME_WIDGET_BANNER_HEIGHT } from './widgets/heights';
import {
  getHomeWidgetProductImageVariant,
  getHomeWidgetProductVisibleItems,
} from './widgets/homeWidgetLayouts';
import {
  calculateMultirowProductListHeightAndMargin,
  determineProductListRowsAndWishlist,
  parseItemDimensions,
} from './widgets/productRowLayout';

/** Removes dismissed banners, so that they take no space and don't count as the last entry of the page. */
export const leaveOutBanners = (
  widgets: readonly HomeWidget[],
  hiddenBanners: readonly string[],
): readonly HomeWidget[] =>
  widgets.filter(
    ({ __typename, widgetId }) =>
      __typename !== 'HomeWidgetBanner' || !hiddenBanners.includes(widgetId),
  );

const calculateBrandHeight = (brandCount: number): number =>
  ITEM_NAME_LINE_HEIGHT + (brandCount - 1) * NEXT_LINE_INDENT + HEADER_HEIGHT;

const calculateProductHeight = (layout: string | null, frameWidth: number): number => {
  const { isMultirow, isTwoRows } = determineProductListRowsAndWishlist(layout);
  const { height } = parseItemDimensions(frameWidth, layout);
  return (
    HEADER_HEIGHT +
    (isMultirow ? calculateMultirowProductListHeightAndMargin(isTwoRows, height).height : height)
  );
};

const heightOf = (widget: HomeWidget, frameWidth: number): number => {
  switch (widget.__typename) {
    case 'HomeWidgetHero':
      return HERO_HEIGHT;
    case 'HomeWidgetBanner':
      return HOME_WIDGET_BANNER_HEIGHT;
    case 'HomeWidgetBrand':
      return calculateBrandHeight(widget.brands?.length ?? 0);
    default:
      return calculateProductHeight(widget.layout, frameWidth);
  }
};

/**
 * Estimates the position of each entry from its data, so that the list doesn't have to measure it. The
 * estimate leaves out margins and the texts below pictures.
 */
export const getEntryLayouts = (widgets: readonly HomeWidget[], frameWidth: number) => {
  let offset = 0;
  return widgets.map((widget, index) => {
    const length = heightOf(widget, frameWidth);
    const layout = { index, length, offset };
    offset += length;
    return layout;
  });
};

/** The product pictures on the first screen of a new page, row by row, with the image size of each row. */
export const getFirstPictures = (
  widgets: readonly HomeWidget[],
  { width, height }: { width: number; height: number },
) =>
  getEntryLayouts(widgets, width).flatMap(({ index, offset }) => {
    const { __typename, layout, collection } = widgets[index] ?? {};
    if (offset >= height || __typename !== 'HomeWidgetProduct') return [];
    const { isTwoRows, isThreeRows } = determineProductListRowsAndWishlist(layout);
    const columns = Math.ceil(getHomeWidgetProductVisibleItems(layout));
    const products = (collection ?? []).slice(0, columns * (isThreeRows ? 3 : isTwoRows ? 2 : 1));
    return {
      variant: getHomeWidgetProductImageVariant(layout),
      images: products.map(({ images }) => images[0]),
    };
  });

const contentKey = (widget: HomeWidget): string =>
  widget.__typename === 'HomeWidgetProduct'
    ? (widget.collection ?? []).map(({ id }) => id).join('')
    : widget.widgetId;

/** The keys are unique even if the page has the same products twice. */
export const getEntryKeys = (widgets: readonly HomeWidget[]): string[] => {
  const keys = widgets.map(contentKey);
  return keys.map((key, index) => (keys.indexOf(key) === index ? key : `${key}/${index}`));
};

const isContent = ({ __typename }: HomeWidget) =>
  __typename === 'HomeWidgetProduct' || __typename === 'HomeWidgetBrand';

/** The index of the first row of products or designers, which has more space above it. */
export const findFirstContent = (widgets: readonly HomeWidget[]): number =>
  widgets.findIndex(isContent);

const { $unit } = styleVariables;

/** How far the list can be pulled down, and where it stays during a refresh. */
export const getPullDistances = (headerAndStatusBarHeight: number, hasHeroWidget: boolean) => {
  const height = $unit * 2 + headerAndStatusBarHeight;
  return {
    height,
    /** The page is refreshed if the customer lets go beyond this distance. */
    trigger: 1.8 * height,
    rest: hasHeroWidget ? height + $unit * 4 : headerAndStatusBarHeight + $unit * 2,
  };
};

/** 1 while the hero is under the header, 0 once the hero has been scrolled past it. */
export const getHeaderInversion = (scrollOffset: number, headerHeight: number): number => {
  'worklet';
  return Math.min(1, Math.max(0, (HERO_HEIGHT - scrollOffset) / headerHeight));
};
