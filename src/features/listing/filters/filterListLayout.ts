import { styleVariables } from '../../../ui/styleVariables';
import { type FilterUIItem, type FilterUISection, isFilterListItemExpanded } from './filterUIItems';

const { $unit } = styleVariables;

export const ITEM_HEIGHT = $unit * 7;
export const SECTION_ITEM_HEIGHT = $unit * 6;
const SECTION_FOOTER_HEIGHT = $unit * 5;

export type PlacedRow = { item: FilterUIItem; depth: number; top: number };

/** `height` includes the heading, the rows and the gap below them. */
type PlacedSection = { section: FilterUISection; top: number; height: number };

export type FilterListLayout = { rows: PlacedRow[]; sections: PlacedSection[]; height: number };

/** Computes the position of each heading and row. So a jump also finds rows that aren't rendered yet. */
export const layOutSections = (sections: readonly FilterUISection[]): FilterListLayout => {
  const layout: FilterListLayout = { rows: [], sections: [], height: 0 };

  const placeRows = (items: readonly FilterUIItem[], depth: number) => {
    for (const item of items) {
      // Some tags of the catalogue have no name in this language.
      if (item.title === '') continue;
      layout.rows.push({ item, depth, top: layout.height });
      layout.height += ITEM_HEIGHT;
      if (isFilterListItemExpanded(item)) placeRows(item.subItems, depth + 1);
    }
  };

  for (const section of sections) {
    const top = layout.height;
    layout.height += SECTION_ITEM_HEIGHT;
    placeRows(section.data, 0);
    layout.height += SECTION_FOOTER_HEIGHT;
    layout.sections.push({ section, top, height: layout.height - top });
  }
  return layout;
};

export const layOutList = (items: readonly FilterUIItem[]): FilterListLayout => ({
  rows: items.map((item, index) => ({ item, depth: 0, top: index * ITEM_HEIGHT })),
  sections: [],
  height: items.length * ITEM_HEIGHT,
});
