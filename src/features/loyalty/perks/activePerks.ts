import type { LoyaltyProfile } from '../profile/loyaltyProfile';

export type Perk = NonNullable<LoyaltyProfile['perkWidgets']>[number];

const MOST_SHOWN = 3;
const FIRST_SHOWN = 2;

/** A longer list is cut to its first perks; the others wait behind a button. */
export const splitPerks = (perks: readonly Perk[]) => {
  const shown = perks.length > MOST_SHOWN ? FIRST_SHOWN : perks.length;
  return { expandedPerks: perks.slice(0, shown), expandablePerks: perks.slice(shown) };
};
