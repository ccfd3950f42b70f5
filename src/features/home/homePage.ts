import type { HomeWidget } from '../../base/quenta/homePageResponse';

/** The customer, country and language that a page was made for. */
export type HomeVisitor = {
  /** How often the customer has changed since the app started. */
  customerChanges: number;
  country: string;
  language: string;
};

type HomePage = {
  /** Undefined while the app waits for the first page. Empty if no usable page has arrived. */
  widgets?: readonly HomeWidget[];
  /** The visitor for whom `widgets` arrived. */
  visitor?: HomeVisitor;
  /** The native shell has said that it has no page yet. It may still be fetching the first one. */
  hasShellNoPage: boolean;
  /** When `widgets` arrived, in milliseconds. */
  lastUpdateDate?: number;
  /** The servers have reported maintenance, and no widgets have arrived since. */
  isMaintenanceMarked: boolean;
  requestedRefreshes: number;
  /**
   * The value of `requestedRefreshes` when the last refresh ended. While the two numbers differ, a refresh is
   * running.
   */
  endedRefreshes: number;
};

export type HomePageEvent =
  | { type: 'refreshAsked' }
  | {
      type: 'pageArrived';
      widgets: readonly HomeWidget[];
      now: number;
      visitor: HomeVisitor;
    }
  | { type: 'shellHasNoPage' }
  | { type: 'maintenanceMet' }
  /** The answer was empty or unreadable, or there was none in time. */
  | { type: 'nothingArrived' };

const NO_WIDGETS: readonly HomeWidget[] = [];

export const createHomePage = (isMaintenanceMarked: boolean): HomePage => ({
  isMaintenanceMarked,
  hasShellNoPage: false,
  requestedRefreshes: 0,
  endedRefreshes: 0,
});

/** Widgets that haven't changed keep their identity, so that they aren't rendered again. */
const keepUnchanged = (
  shown: readonly HomeWidget[] = NO_WIDGETS,
  arrived: readonly HomeWidget[],
): readonly HomeWidget[] => {
  const known = new Map(shown.map((widget) => [JSON.stringify(widget), widget]));
  return arrived.map((widget) => known.get(JSON.stringify(widget)) ?? widget);
};

const isWishlist = ({ __typename }: HomeWidget) => __typename === 'HomeWidgetWishList';

/** Removes the wishlist from a page that arrived for an earlier customer. */
export const widgetsFor = (
  page: HomePage,
  { customerChanges }: HomeVisitor,
): readonly HomeWidget[] | undefined =>
  page.visitor?.customerChanges === customerChanges
    ? page.widgets
    : page.widgets?.filter((widget) => !isWishlist(widget));

/** Whether the page was made for another customer, country or language. */
export const isOutdated = ({ visitor }: HomePage, now: HomeVisitor): boolean =>
  visitor !== undefined && JSON.stringify(visitor) !== JSON.stringify(now);

export const homePageReducer = (page: HomePage, event: HomePageEvent): HomePage => {
  if (event.type === 'refreshAsked') {
    return { ...page, requestedRefreshes: page.requestedRefreshes + 1 };
  }
  if (event.type === 'shellHasNoPage') return { ...page, hasShellNoPage: true };
  const ended = { ...page, endedRefreshes: page.requestedRefreshes };
  switch (event.type) {
    case 'pageArrived':
      return {
        ...ended,
        widgets: keepUnchanged(page.widgets, event.widgets),
        visitor: event.visitor,
        lastUpdateDate: event.now,
        isMaintenanceMarked: page.isMaintenanceMarked && event.widgets.length === 0,
      };
    case 'maintenanceMet':
      return { ...ended, isMaintenanceMarked: true };
    case 'nothingArrived':
      // If a page is already shown, it stays.
      return { ...ended, widgets: page.widgets ?? NO_WIDGETS };
  }
};

export const isRefreshing = ({ requestedRefreshes, endedRefreshes }: HomePage): boolean =>
  requestedRefreshes !== endedRefreshes;

export const startsWithHero = (widgets: readonly HomeWidget[] | undefined): boolean =>
  widgets?.[0]?.__typename === 'HomeWidgetHero';

/** Whether `failure` is a list of server errors, and one of them reports maintenance. */
export const isMaintenanceFailure = (failure: unknown): boolean =>
  Array.isArray(failure) &&
  failure.some((error: { errorType?: unknown } | null) => error?.errorType === 'Maintenance');

const isPresent = <Item>(item: Item | null | undefined): item is Item =>
  typeof item === 'object' && item !== null;

const entriesOf = <Item>(list: readonly Item[] | null | undefined) =>
  Array.isArray(list) ? list.filter(isPresent) : [];

/** The home page arrives as text without a schema, so entries that aren't objects are removed here. */
export const readHomeWidgets = (widgets: readonly (HomeWidget | null)[]): HomeWidget[] =>
  widgets.filter(isPresent).map((widget) =>
    Object.assign({}, widget, {
      brands: entriesOf(widget.brands),
      categories: entriesOf(widget.categories),
      collection: entriesOf<unknown>(widget.collection),
      fullCollectionCount: widget.fullCollectionCount ?? null,
    }),
  );
