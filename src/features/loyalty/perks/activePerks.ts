import type { LoyaltyProfile } from '../profile/loyaltyProfile';

export type Perk = NonNullable<LoyaltyProfile['perkWidgets']>[number];

const MOST_SHOWN = 3;
const FIRST_SHOWN = 2;

/** Splits a long list: the first perks are shown at once, the others after a press on a button. */
export const splitPerks = (perks: readonly Perk[]) => {
  const shown = perks.length > MOST_SHOWN ? FIRST_SHOWN : perks.length;
  return { expandedPerks: perks.slice(0, shown), expandablePerks: perks.slice(shown) };
};
