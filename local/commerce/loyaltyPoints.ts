import type { LocalCurrency } from '../data/types';
import type { Customer, OrderLine } from './commerceState';
import { levels } from './loyaltyLevels';
import { chargedFor } from './orderTotals';

/** One point for each dollar that the customer pays for the pieces. */
export const pointsFor = (
  lines: readonly OrderLine[],
  coupon: string | undefined,
  currency: LocalCurrency,
) =>
  Math.floor(
    lines.reduce((sum, line) => sum + chargedFor(line, coupon, currency), 0) / currency.rate,
  );

type Earned = { points: number; isPending: boolean };

const sumOf = (earned: readonly Earned[]) => earned.reduce((sum, { points }) => sum + points, 0);

/**
 * The customer's progress to the next level. `next` is missing at the highest level and at levels by
 * invitation.
 */
export function getLevelProgress({ levelId, earlierPoints }: Customer, earned: readonly Earned[]) {
  const at = levels.findIndex(({ id }) => id === levelId);
  const next = levels[at + 1]?.from === undefined ? undefined : levels[at + 1];
  const active =
    (earlierPoints ?? levels[at]?.from ?? 0) + sumOf(earned.filter(({ isPending }) => !isPending));
  const pending = sumOf(earned.filter(({ isPending }) => isPending));
  const goal = Math.max(next?.from ?? active + pending, 1);
  const activeBar = Math.min((active / goal) * 100, 100);
  return {
    next,
    points: { active, pending, toNextLevel: Math.max((next?.from ?? active) - active, 0) },
    progressBar: { activeBar, pendingBar: Math.min((pending / goal) * 100, 100 - activeBar) },
  };
}
