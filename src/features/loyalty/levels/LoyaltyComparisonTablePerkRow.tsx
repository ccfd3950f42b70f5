import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { ESvg } from '../../../ui/icons/svgNames';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { Typography } from '../../../ui/Typography';
import { describePerk, PERSONAL_SHOPPING_ID, type Level, type Perk } from './levelComparison';

type LoyaltyComparisonTablePerkRowProps = {
  perk: Perk;
  loyaltyLevels: readonly Level[];
  titleColumnWidth?: number;
};

/** One perk, with a square for each level that offers it. The square is black if the perk is active. */
export function LoyaltyComparisonTablePerkRow({
  perk,
  loyaltyLevels,
  titleColumnWidth,
}: LoyaltyComparisonTablePerkRowProps) {
  const { name, activeLevels, applicableLevels, inviteOnly } = perk;
  const isInactive = activeLevels.length === 0;
  return (
    <GridRow
      accessible
      role="img"
      aria-label={describePerk(perk, loyaltyLevels)}
      aria-disabled={isInactive}
      style={styles.row}
    >
      {/* Without squares beside it, the name can use the full width. */}
      <GridColumn size={inviteOnly ? 12 : titleColumnWidth || 4} style={styles.title}>
        <Typography style={isInactive && styles.grey}>{name}</Typography>
      </GridColumn>
      {inviteOnly
        ? null
        : loyaltyLevels.map(({ id }) => (
            <GridColumn
              key={id}
              size={2}
              style={[styles.cell, id === PERSONAL_SHOPPING_ID && styles.shaded]}
            >
              {applicableLevels.includes(id) ? (
                <Icon
                  svg={activeLevels.includes(id) ? ESvg.SQUARE : ESvg.SQUARE_GRAYED}
                  style={styles.square}
                />
              ) : null}
            </GridColumn>
          ))}
    </GridRow>
  );
}

const styles = createStyles({
  row: { flexWrap: 'nowrap' },
  title: { flexShrink: 1, paddingVertical: '$unit * 1.5' },
  cell: { alignItems: 'center', justifyContent: 'center' },
  square: { width: '$unit', height: '$unit' },
  shaded: { backgroundColor: '$backgroundColorContainer' },
  grey: { color: '$textColorDisabled' },
});
