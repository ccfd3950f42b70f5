import type { HomeWidget } from '../../base/quenta/homePageResponse';

/** Who reads a page: its prices, wishes and texts are made for them. */
export type HomeVisitor = {
  /** How often the customer has changed. */
  customerChanges: number;
  country: string;
  language: string;
};

type HomePage = {
  /** Absent until the first answer. */
  widgets?: readonly HomeWidget[];
  /** Who was there when they came. */
  visitor?: HomeVisitor;
  /** The shell has nothing that it could show, and may be fetching the first page. */
  isNoneHeld: boolean;
  /** When the widgets were applied, in milliseconds. */
  lastUpdateDate?: number;
  /** The servers said that they are closed; taken back by the first widgets after it. */
  isMaintenanceMarked: boolean;
  askedRefreshes: number;
  /** Refreshing ends whenever this grows. */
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
  | { type: 'noneHeld' }
  | { type: 'maintenanceMet' }
  /** An answer that can't be read, an empty one, or none in time. */
  | { type: 'nothingArrived' };

const NO_WIDGETS: readonly HomeWidget[] = [];

export const createHomePage = (isMaintenanceMarked: boolean): HomePage => ({
  isMaintenanceMarked,
  isNoneHeld: false,
  askedRefreshes: 0,
  endedRefreshes: 0,
});

/** Widgets that came again as they were keep their identity, and aren't drawn anew. */
const keepUnchanged = (
  shown: readonly HomeWidget[] = NO_WIDGETS,
  arrived: readonly HomeWidget[],
): readonly HomeWidget[] => {
  const known = new Map(shown.map((widget) => [JSON.stringify(widget), widget]));
  return arrived.map((widget) => known.get(JSON.stringify(widget)) ?? widget);
};

const isWishlist = ({ __typename }: HomeWidget) => __typename === 'HomeWidgetWishList';

/** The page doesn't say whose wishes it shows: what came for an earlier customer is shown without them. */
export const widgetsFor = (
  page: HomePage,
  { customerChanges }: HomeVisitor,
): readonly HomeWidget[] | undefined =>
  page.visitor?.customerChanges === customerChanges
    ? page.widgets
    : page.widgets?.filter((widget) => !isWishlist(widget));

/** A page for an earlier customer, another country or in another language: a newer one has been asked for. */
export const isOutdated = ({ visitor }: HomePage, now: HomeVisitor): boolean =>
  visitor !== undefined && JSON.stringify(visitor) !== JSON.stringify(now);

export const homePageReducer = (page: HomePage, event: HomePageEvent): HomePage => {
  if (event.type === 'refreshAsked') {
    return { ...page, askedRefreshes: page.askedRefreshes + 1 };
  }
  if (event.type === 'noneHeld') return { ...page, isNoneHeld: true };
  const ended = { ...page, endedRefreshes: page.askedRefreshes };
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
      // A page that is shown is worth more than the news that there is none.
      return { ...ended, widgets: page.widgets ?? NO_WIDGETS };
  }
};

export const isRefreshing = ({ askedRefreshes, endedRefreshes }: HomePage): boolean =>
  askedRefreshes !== endedRefreshes;

export const startsWithHero = (widgets: readonly HomeWidget[] | undefined): boolean =>
  widgets?.[0]?.__typename === 'HomeWidgetHero';

/** Whether a failure is the list of a server's errors and one of them says so. */
export const isMaintenanceFailure = (failure: unknown): boolean =>
  Array.isArray(failure) &&
  failure.some((error: { errorType?: unknown } | null) => error?.errorType === 'Maintenance');

const isPresent = <Item>(item: Item | null | undefined): item is Item =>
  typeof item === 'object' && item !== null;

const entriesOf = <Item>(list: readonly Item[] | null | undefined) =>
  Array.isArray(list) ? list.filter(isPresent) : [];

/** The home page arrives as text without a schema: what isn't a widget is left out here, for all readers. */
export const readHomeWidgets = (widgets: readonly (HomeWidget | null)[]): HomeWidget[] =>
  widgets.filter(isPresent).map((widget) =>
    Object.assign({}, widget, {
      brands: entriesOf(widget.brands),
      categories: entriesOf(widget.categories),
      collection: entriesOf<unknown>(widget.collection),
      fullCollectionCount: widget.fullCollectionCount ?? null,
    }),
  );
