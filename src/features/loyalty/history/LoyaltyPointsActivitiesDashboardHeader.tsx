import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { ESvg } from '../../../ui/icons/svgNames';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

type LoyaltyPointsActivitiesDashboardHeaderProps = {
  title: string;
  message: string;
  /** Where the section shows all there is, there is nothing to open. */
  onPress?: () => void;
};

export function LoyaltyPointsActivitiesDashboardHeader({
  title,
  message,
  onPress,
}: LoyaltyPointsActivitiesDashboardHeaderProps) {
  return (
    <Touchable
      accessibilityRole={onPress ? 'button' : 'header'}
      disabled={!onPress}
      onPress={onPress}
      testID={appTestIDs.loyaltyPointsActivitiesSection.header}
    >
      <View style={styles.row}>
        <Typography bold uppercase style={styles.title}>
          {title}
        </Typography>
        {onPress ? <Icon svg={ESvg.CHEVRON} size="sm" /> : null}
      </View>
      <Typography style={styles.message}>{message}</Typography>
    </Touchable>
  );
}

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: '$unit * 6',
  },
  title: { flexShrink: 1 },
  message: { marginTop: '$unit * 2' },
});
