/*
 * Splits the perks and remembers whether the hidden ones are unfolded, which they aren't at first.
 */
import { useState } from 'react';
import { LayoutAnimation } from 'react-native';

import { splitPerks, type Perk } from './activePerks';

export const useLoyaltyActiveRewards = (perks: readonly Perk[]) => {
  const [isExpanded, setIsExpanded] = useState(false);
  return {
    ...splitPerks(perks),
    isExpanded,
    toggleExpandCollapseHandler: (isWanted: boolean) => {
      // Has to precede the state change, because it animates only the next layout.
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      setIsExpanded(isWanted);
    },
  };
};
