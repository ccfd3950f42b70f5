import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';

type ConfirmationLoyaltySectionProps = {
  pendingPointsText: string;
  pendingPoints?: number | null;
  loyaltyFootnote?: string | null;
};

/** The points that the customer gets once the order has arrived. */
export function ConfirmationLoyaltySection({
  pendingPointsText,
  pendingPoints,
  loyaltyFootnote,
}: ConfirmationLoyaltySectionProps) {
  if (!pendingPoints) return null;
  const ids = appTestIDs.ConfirmationScreen;
  return (
    <View>
      <Typography size="sm" uppercase testID={ids.pendingPointsLabel}>
        {pendingPointsText}
      </Typography>
      <Typography testID={ids.pendingPointsAmount}>{`+${pendingPoints}`}</Typography>
      {loyaltyFootnote ? (
        <Typography size="sm" style={styles.footnote}>
          {loyaltyFootnote}
        </Typography>
      ) : null}
    </View>
  );
}

const styles = createStyles({ footnote: { color: '$textColorSecondary', marginTop: '$unit' } });
