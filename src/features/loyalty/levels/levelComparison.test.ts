import { compareLevels, describePerk } from './levelComparison';

const levels = [
  { id: '1', name: 'One', description: 'First order' },
  { id: '2', name: 'Two', description: null },
  { id: 'PS', name: 'Personal', description: 'Only by invitation' },
];
const perk = (id: string, activeLevels: string[], inviteOnly = false) => ({
  ...{ id, name: id, activeLevels, inviteOnly },
  applicableLevels: ['1', '2', 'PS'],
});
const sales = perk('sales', ['2', '1']);
const visits = perk('visits', []);
const styling = perk('styling', ['PS', '2'], true);
const compare = (programType: string, levelId: string, shownLevels = levels) =>
  compareLevels({
    availablePerks: { levels: shownLevels, perks: [sales, styling, visits] },
    programType,
    levelId,
  });

test('perks that need an invitation are separated from the others', () => {
  expect(compare('korvel-plus', '1')).toMatchObject({
    perks: [sales, visits],
    inviteOnlyPerks: [styling],
    activeLevels: ['2', '1', 'PS'],
    inviteOnlyText: 'Only\nby invitation',
  });
  expect(compare('korvel-plus', '1', levels.slice(0, 2)).inviteOnlyText).toBeUndefined();
});

test.each([
  ['korvel-plus', '3', true, 4, false],
  ['korvel-plus', '', true, 4, false],
  ['korvel-ps', 'PS', false, 6, false],
  ['korvel-plus', 'VIP', true, 4, true],
  ['ps', 'CONCIERGE', false, 6, true],
  ['korvel-plus', 'vip', true, 4, false],
])('programme %s at level "%s"', (programType, levelId, preview, width, isList) => {
  expect(compare(programType, levelId)).toMatchObject({
    displayPsPreview: preview,
    titleColumnWidth: width,
    showPerksAsList: isList,
  });
});

test('screen readers announce the levels of a perk in the order of the columns', () => {
  expect(describePerk(sales, levels)).toBe('sales, One, Two');
  expect(describePerk(visits, levels)).toBe('visits');
});
