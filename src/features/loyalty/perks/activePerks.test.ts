/*
 * Checks where splitPerks starts to hide perks: a list of three is shown whole, but a list of four
 * shows only two.
 */
import { splitPerks, type Perk } from './activePerks';

const perk: Perk = {
  id: 'PRIVATE_SALE',
  type: 'shop_now',
  title: null,
  description: null,
  actionCaption: null,
};

test.each([
  [0, 0, 0],
  [3, 3, 0],
  [4, 2, 2],
  [7, 2, 5],
])('of %i perks, %i are shown at once and %i after a press', (count, shown, hidden) => {
  // Only the lengths are compared, so one perk can fill the whole list.
  const { expandedPerks, expandablePerks } = splitPerks(Array.from({ length: count }, () => perk));
  expect([expandedPerks.length, expandablePerks.length]).toEqual([shown, hidden]);
});
