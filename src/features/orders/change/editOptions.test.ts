import { getEditOptions } from './editOptions';

const option = (id: number, sequence: number, active: boolean | null) => ({
  ...{ id, sequence, active, name: `Change ${id}` },
  ...{ category: null, description: null, hideInContact: null },
});
const shown = (...offered: Parameters<typeof getEditOptions>[0][]) =>
  getEditOptions(offered[0], String).map(({ value, disabled }) => [value, disabled]);

test('what the shop offers for an order stands in its sequence, and what is over can only be read', () => {
  const offered = [option(17, 3, null), option(2, 1, true), option(9, 2, false)];
  expect(shown(offered)).toEqual([
    ['2', false],
    ['9', true],
    ['17', false],
  ]);
});

test('an order without options of its own has the usual ones', () => {
  const usual = ['2', '4', '3', '9'].map((value) => [value, false]);
  expect(shown([])).toEqual(usual);
  expect(shown(undefined)).toEqual(usual);
});
