import type { LoyaltyProfile } from '../profile/loyaltyProfile';

export type PerksGrid = NonNullable<LoyaltyProfile['availablePerksGrid']>;
export type Level = PerksGrid['levels'][number];
export type Perk = PerksGrid['perks'][number];

export const PERSONAL_SHOPPING_ID = 'PS';

/**
 * Customers at these levels have individual perks, so the app lists the perks instead of comparing levels.
 */
const UNCOMPARED_LEVELS = ['VIP', 'CONCIERGE'];

type Comparison = { availablePerks: PerksGrid; programType: string; levelId: string };

export const compareLevels = ({
  availablePerks: { levels, perks },
  programType,
  levelId,
}: Comparison) => {
  // The preview shows the perks of the personal-shopping programme to customers who aren't members.
  const displayPsPreview = !programType.includes('ps');
  return {
    perks: perks.filter(({ inviteOnly }) => !inviteOnly),
    inviteOnlyPerks: perks.filter(({ inviteOnly }) => inviteOnly),
    activeLevels: [...new Set(perks.flatMap(({ activeLevels }) => activeLevels))],
    inviteOnlyText: levels
      .find(({ id }) => id === PERSONAL_SHOPPING_ID)
      ?.description?.replace(' ', '\n'),
    displayPsPreview,
    titleColumnWidth: displayPsPreview ? 4 : 6,
    showPerksAsList: UNCOMPARED_LEVELS.includes(levelId),
  };
};

/** Describes a row of the table to screen readers: the perk, and the levels that have it. */
export const describePerk = ({ name, activeLevels }: Perk, levels: readonly Level[]) =>
  [name, ...levels.filter(({ id }) => activeLevels.includes(id)).map((level) => level.name)].join(
    ', ',
  );
