import { createStyles } from '../../../ui/createStyles';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { Typography } from '../../../ui/Typography';
import type { Level } from './levelComparison';

type LoyaltyComparisonTableHeaderRowProps = {
  loyaltyLevels: readonly Level[];
  /** Levels without an active perk are grey. */
  activeLevels: readonly string[];
  titleColumnWidth?: number;
};

/** Words this long don't fit into a column on small phones, so they get a smaller font. */
const LONG_WORD = /\S{8}/;

export function LoyaltyComparisonTableHeaderRow({
  loyaltyLevels,
  activeLevels,
  titleColumnWidth = 4,
}: LoyaltyComparisonTableHeaderRowProps) {
  const colorOf = ({ id }: Level) => !activeLevels.includes(id) && styles.grey;
  return (
    <>
      <GridRow style={styles.row}>
        <GridColumn size={titleColumnWidth} style={styles.title} />
        {loyaltyLevels.map((level) => (
          <GridColumn
            key={level.id}
            size={2}
            accessible
            role="img"
            aria-label={[level.name, level.description].filter(Boolean).join(', ')}
            style={styles.level}
          >
            <Typography
              size={LONG_WORD.test(level.name) ? 'sm' : 'md'}
              style={[styles.text, colorOf(level)]}
            >
              {level.name}
            </Typography>
          </GridColumn>
        ))}
      </GridRow>
      {/* Hidden from screen readers, which read these texts with the names above. */}
      <GridRow aria-hidden importantForAccessibility="no-hide-descendants" style={styles.row}>
        <GridColumn size={titleColumnWidth} style={styles.title} />
        {loyaltyLevels.map((level) => (
          <GridColumn key={level.id} size={2} style={styles.level}>
            <Typography size="sm" uppercase style={[styles.text, colorOf(level)]}>
              {level.description}
            </Typography>
          </GridColumn>
        ))}
      </GridRow>
    </>
  );
}

const styles = createStyles({
  row: { flexWrap: 'nowrap', alignItems: 'center', marginBottom: '$unit' },
  title: { flexShrink: 1 },
  level: { paddingHorizontal: 0 },
  text: { textAlign: 'center' },
  grey: { color: '$textColorDisabled' },
});
