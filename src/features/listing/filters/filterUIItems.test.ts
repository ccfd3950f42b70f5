/*
 * Checks the rows of the filter lists: what a press reports, which rows are disabled at the limit
 * and where each row is placed. Most cases use one small category tree, turn it into sections and
 * lay it out, which also leaves out rows that are collapsed. Presses are only recorded and never
 * fed back into the selection, so each case shows the effect of a single press.
 */
import { EFilterType } from '../../../base/enums';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { layOutSections } from './filterListLayout';
import { type FilterUIItem, mapDataToUIList, mapDataToUISectionList } from './filterUIItems';

/**
 * The id 0 stands for a value without a name, which the last test needs.
 */
const category = (id: number, ...data: FilterItem[]): FilterItem => ({
  id,
  title: id === 0 ? '' : `category ${id}`,
  type: EFilterType.CATEGORIES,
  data,
});
/**
 * The tree has three levels: clothing is a section, jackets and tops are its rows, and coats and
 * vests are rows below jackets.
 */
const [coats, vests] = [category(111), category(112)];
const jackets = category(11, coats, vests);
const tops = category(12);
const clothing = category(1, jackets, tops);
const shoes = category(2, category(21));
const data = [clothing, shoes];

/**
 * Builds the list for the chosen filters and collects the calls of `onPress` in their order.
 */
const open = (chosen: FilterItem[], maxSelection?: number, isSticky = false) => {
  const reported: [number | string, boolean][] = [];
  const sections = mapDataToUISectionList({
    data,
    selectedFilters: chosen,
    maxSelection,
    isSticky,
    onPress: ({ id }, isActive) => reported.push([id, isActive]),
  });
  // The layout flattens the tree, so a row is found here only if the rows above it are expanded.
  const { rows } = layOutSections(sections);
  // Finds rows by title, which works because the named categories have different ones.
  const rowOf = ({ title }: FilterItem) => rows.find(({ item }) => item.title === title)?.item;
  return { sections, rows, rowOf, reported };
};

// The comma expressions press first and then return the record. Deselections are expected even for
// values that weren't chosen: with tops chosen, pressing jackets also reports 1, 111 and 112 as
// inactive.
test.each<[string, FilterItem, (list: ReturnType<typeof open>) => unknown, unknown]>([
  [
    'choosing a row deselects its section and the rows below it',
    tops,
    ({ rowOf, reported }) => (rowOf(jackets)?.onPress(true), reported),
    [
      [11, true],
      [1, false],
      [111, false],
      [112, false],
    ],
  ],
  [
    'choosing a row below a chosen one deselects only that one',
    jackets,
    ({ rowOf, reported }) => (rowOf(coats)?.onPress(true), reported),
    [
      [111, true],
      [11, false],
    ],
  ],
  [
    'choosing a section deselects both levels below it',
    tops,
    ({ sections, reported }) => (sections[0]?.onPress?.(true), reported),
    [
      [1, true],
      [11, false],
      [111, false],
      [112, false],
      [12, false],
    ],
  ],
  [
    'deselecting a row changes nothing else',
    jackets,
    ({ rowOf, reported }) => (rowOf(jackets)?.onPress(false), reported),
    [[11, false]],
  ],
])('%s', (_case, chosen, press, expected) => {
  expect(press(open([chosen]))).toEqual(expected);
});

// The limit is one, and it is already used up. A row stays free if it is the chosen one, or if
// choosing it would replace the chosen one: with coats chosen, jackets are free, but vests and
// tops are not.
test.each<[string, FilterItem, string[]]>([
  ['rows below a chosen row can replace it', jackets, ['11', '111', '112']],
  ['a row can replace a chosen row below it', coats, ['11', '111']],
  ['nothing below a chosen section can be chosen', clothing, []],
])('at the limit: %s', (_case, chosen, free) => {
  // Sections aren't part of `rows`, so only the rows below them are compared.
  const { rows } = open([chosen], 1);
  const pressable = rows.filter(({ item }) => !item.isDisabled).map(({ item }) => item.title);
  expect(pressable).toEqual(free.map((id) => `category ${id}`));
});

test('a full list disables only values that are not chosen, and a list without a limit disables none', () => {
  const sizes = ['S', 'M', 'L'].map((id) => ({ id, title: id, type: EFilterType.SIZES }));
  // Two of the three sizes are chosen. A limit of 2 therefore blocks only 'L', while 3 leaves room
  // for it.
  const disabled = (maxSelection?: number) =>
    mapDataToUIList({
      data: sizes,
      selectedFilters: sizes.slice(0, 2),
      maxSelection,
      onPress: () => {},
    }).map((item: FilterUIItem) => item.isDisabled);
  expect(disabled(2)).toEqual([false, false, true]);
  expect(disabled(3)).toEqual([false, false, false]);
  expect(disabled()).toEqual([false, false, false]);
});

// A heading takes 30, a row 35 and the gap below a section 25. The first section has two rows, so
// the second starts at 30 + 2 * 35 + 25 = 125, and its first row at 155.
test('the position of every heading and row is known before it is rendered', () => {
  const places = (chosen: FilterItem[]) => {
    const { sections } = open(chosen, undefined, true);
    const layout = layOutSections(sections);
    return [
      layout.sections.map(({ top }) => top),
      layout.rows.map(({ item, top, depth }) => [item.path, top, depth]),
    ];
  };
  expect(places([])).toEqual([
    [0, 125],
    [
      ['0_0', 30, 0],
      ['0_1', 65, 0],
      ['1_0', 155, 0],
    ],
  ]);
  // The chosen vests open jackets, which adds two rows at depth 1. They move tops from 65 to 135
  // and the second heading from 125 to 195.
  expect(places([vests])).toEqual([
    [0, 195],
    [
      ['0_0', 30, 0],
      ['0_0_0', 65, 1],
      ['0_0_1', 100, 1],
      ['0_1', 135, 0],
      ['1_0', 225, 0],
    ],
  ]);
});

test('a value without a name takes no space', () => {
  // The nameless category comes first, so that a gap in its place would show.
  const sections = mapDataToUISectionList({
    data: [category(1, category(0), tops)],
    selectedFilters: [],
    onPress: () => {},
  });
  // Tops move up to 30, directly below the heading, but their path still counts the skipped value
  // and stays '0_1'.
  expect(layOutSections(sections).rows).toMatchObject([{ top: 30, item: { path: '0_1' } }]);
});
