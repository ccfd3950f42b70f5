import { useState } from 'react';
import { LayoutAnimation, View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';
import { type Perk, splitPerks } from './activePerks';
import { LoyaltyPerkWidget } from './LoyaltyPerkWidget';

const useLoyaltyActiveRewards = (perks: readonly Perk[]) => {
  const [isExpanded, setIsExpanded] = useState(false);
  return {
    ...splitPerks(perks),
    isExpanded,
    toggleExpandCollapseHandler: (isWanted: boolean) => {
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      setIsExpanded(isWanted);
    },
  };
};

type LoyaltyActiveRewardsProps = { title: string; perks: readonly Perk[] };

/** The perks that the customer's level offers now. */
export function LoyaltyActiveRewards({ title, perks }: LoyaltyActiveRewardsProps) {
  const { t } = useTranslation();
  const { expandedPerks, expandablePerks, isExpanded, toggleExpandCollapseHandler } =
    useLoyaltyActiveRewards(perks);
  if (perks.length === 0) return null;

  const shownPerks = isExpanded ? perks : expandedPerks;
  return (
    <View style={styles.block}>
      <Typography uppercase bold accessibilityRole="header">
        {title}
      </Typography>
      {shownPerks.map((perk) => (
        <LoyaltyPerkWidget key={perk.id} perk={perk} />
      ))}
      {expandablePerks.length > 0 ? (
        <Button
          variant="secondary"
          size="sm"
          title={t(isExpanded ? 'loyaltyActiveRewards.seeLess' : 'loyaltyActiveRewards.seeMore', {
            itemNumber: expandablePerks.length,
          })}
          aria-expanded={isExpanded}
          onPress={() => toggleExpandCollapseHandler(!isExpanded)}
          style={styles.button}
        />
      ) : null}
    </View>
  );
}

const styles = createStyles({
  block: { gap: '$unit * 4' },
  button: { height: '$unit * 7' },
});
