/*
 * Shows the customer's level and points in a row, a progress bar below it, then a message and, if
 * there are any, the pending points. It keeps no state and calculates nothing: the bar's
 * percentages and the point counts arrive as separate props, so the caller has to keep them
 * consistent.
 */
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { styleTokens } from '../../../ui/styleTokens';
import { Typography } from '../../../ui/Typography';

type LoyaltyPointsWidgetProps = {
  /**
   * Stands to the left of the points and may shrink, so a long title leaves room for the number.
   */
  title: string;
  message: string;
  points: number;
  /** In percent of the bar's width, like `pendingBar`. */
  activeBar: number;
  /**
   * This segment begins where the active one ends: 40 active and 25 pending fill 65% of the bar
   * and leave 35% for the remainder. At zero, the segment is left out.
   */
  pendingBar: number;
  /**
   * Controls only the line below the message, which is hidden at zero; the bar doesn't depend on
   * it.
   */
  pendingPoints: number;
};

/** The customer's points, and the progress to the next level. */
export function LoyaltyPointsWidget({
  title,
  message,
  points,
  activeBar,
  pendingBar,
  pendingPoints,
}: LoyaltyPointsWidgetProps) {
  const { t } = useTranslation();
  return (
    <View>
      <View style={styles.row}>
        <Typography size="sm" uppercase style={styles.level}>
          {title}
        </Typography>
        <View style={styles.points}>
          <Typography size="xl" bold style={styles.text}>
            {points}
          </Typography>
          <Typography size="sm" uppercase style={styles.unit}>
            {t('loyaltyPointsWidget.points')}
          </Typography>
        </View>
      </View>
      <View style={styles.bar}>
        {activeBar > 0 ? <View style={[styles.active, { width: `${activeBar}%` }]} /> : null}
        {pendingBar > 0 ? <View style={[styles.pending, { width: `${pendingBar}%` }]} /> : null}
        <View style={styles.remainder} />
      </View>
      <Typography size="sm" uppercase style={styles.text}>
        {message}
      </Typography>
      {pendingPoints > 0 ? (
        <Typography size="sm" uppercase style={styles.pendingPoints}>
          {t('loyaltyPointsWidget.pointsPending', { pendingPoints })}
        </Typography>
      ) : null}
    </View>
  );
}

const { size, TEXT_COLOUR_PRIMARY, TEXT_COLOUR_SECONDARY } = styleTokens;
/**
 * `remainder` takes the width that the two segments leave, so it fills the whole bar if both are
 * zero. If they add up to more than 100%, `overflow` cuts off the excess.
 */
const styles = createStyles({
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  level: { flexShrink: 1, color: TEXT_COLOUR_PRIMARY },
  points: { flexDirection: 'row', alignItems: 'baseline', marginLeft: size(2) },
  text: { color: TEXT_COLOUR_PRIMARY },
  unit: { marginLeft: size(), color: TEXT_COLOUR_PRIMARY },
  bar: { flexDirection: 'row', height: size(), marginBottom: size(2), overflow: 'hidden' },
  active: { backgroundColor: styleTokens.BACKGROUND_COLOUR_INVERTED },
  pending: { backgroundColor: styleTokens.BACKGROUND_COLOUR_DISABLED },
  remainder: { flex: 1, backgroundColor: styleTokens.BACKGROUND_COLOUR_CONTAINER },
  pendingPoints: { marginTop: size(), color: TEXT_COLOUR_SECONDARY },
});
