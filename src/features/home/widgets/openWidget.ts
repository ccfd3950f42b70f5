import type { HomeWidget } from '../../../base/quenta/homePageResponse';
import { openListing } from '../../../navigation/openListing';
import { openWishlist } from '../../../navigation/openWishlist';
import { ERoute, mapDestinationToRoute } from '../../../navigation/routes';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { parseShopArgs } from './parseShopArgs';

type Destination = (typeof mapDestinationToRoute)[keyof typeof mapDestinationToRoute];

const destinations: ReadonlyMap<string, Destination> = new Map(
  Object.entries(mapDestinationToRoute),
);

const destinationOf = ({ destination }: HomeWidget) => destinations.get(destination ?? '');

export const hasDestination = (widget: HomeWidget): boolean => destinationOf(widget) !== undefined;

export const getBannerType = ({
  salesOnly,
  gender,
}: Pick<HomeWidget, 'salesOnly' | 'gender'>): string => {
  if (salesOnly) return 'private_sale';
  return gender === 'everythingElse' ? 'everything_else' : 'other';
};

export const reportWidgetPress = (widget: HomeWidget, index: number): void => {
  if (widget.type === 'hero') {
    void logAppEvent(EventType.HeroBannerClicked, getBannerType(widget));
  } else {
    void logAppEvent(EventType.HomeWidgetProductListPageClicked, {
      widgetPosition: index,
      widgetId: widget.widgetId,
    });
  }
};

/** Opens the destination of a pressed widget, and reports the press. */
export const openWidget = (
  widget: HomeWidget,
  index: number,
  isUserEligibleForPrivateSales: boolean | null,
): void => {
  const destination = destinationOf(widget);
  if (destination === ERoute.TABS) {
    openListing(parseShopArgs({ isUserEligibleForPrivateSales, widget }));
  } else if (destination) {
    openWishlist();
  }
  reportWidgetPress(widget, index);
};
