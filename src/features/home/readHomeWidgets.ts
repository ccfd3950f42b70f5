import type { HomeWidget } from '../../base/quenta/homePageResponse';

const isPresent = <Item>(item: Item | null | undefined): item is Item =>
  typeof item === 'object' && item !== null;

const entriesOf = <Item>(list: readonly Item[] | null | undefined) =>
  Array.isArray(list) ? list.filter(isPresent) : [];

/** The text of the home page is nobody's typed answer: what isn't a widget is left out here, once. */
export const readHomeWidgets = (widgets: readonly (HomeWidget | null)[]): HomeWidget[] =>
  widgets.filter(isPresent).map((widget) =>
    Object.assign({}, widget, {
      brands: entriesOf(widget.brands),
      categories: entriesOf(widget.categories),
      collection: entriesOf<unknown>(widget.collection),
      fullCollectionCount: widget.fullCollectionCount ?? null,
    }),
  );
