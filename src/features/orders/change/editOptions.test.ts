import { getEditOptions } from './editOptions';

const option = (id: number, sequence: number, active: boolean | null) => ({
  ...{ id, sequence, active, name: `Change ${id}` },
  ...{ category: null, description: null, hideInContact: null },
});
const shown = (...offered: Parameters<typeof getEditOptions>[0][]) =>
  getEditOptions(offered[0], String).map(({ value, disabled }) => [value, disabled]);

test('the shop’s options are sorted by their sequence, and inactive ones are disabled', () => {
  const offered = [option(17, 3, null), option(2, 1, true), option(9, 2, false)];
  expect(shown(offered)).toEqual([
    ['2', false],
    ['9', true],
    ['17', false],
  ]);
});

test('if the shop sends no options for an order, the usual ones are shown', () => {
  const usual = ['2', '4', '3', '9'].map((value) => [value, false]);
  expect(shown([])).toEqual(usual);
  expect(shown(undefined)).toEqual(usual);
});
