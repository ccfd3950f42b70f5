import { View } from 'react-native';

import type { LoyaltyPointsHistoryFragment } from '../../../data/commerce/generated';
import { createStyles } from '../../../ui/createStyles';
import { LoyaltyPointsActivityComponent } from './LoyaltyPointsActivityComponent';

type LoyaltyPointsActivitiesComponentProps = { pointsActivities: LoyaltyPointsHistoryFragment };

export function LoyaltyPointsActivitiesComponent({
  pointsActivities,
}: LoyaltyPointsActivitiesComponentProps) {
  return (
    <View style={styles.list}>
      {pointsActivities.history?.map((activity) => (
        <LoyaltyPointsActivityComponent
          key={`${activity.type} ${activity.id}`}
          pointsActivity={activity}
        />
      ))}
    </View>
  );
}

const styles = createStyles({ list: { gap: '$unit * 6' } });
