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
  /** Missing if the section already shows all entries. */
  onPress?: () => void;
};

export function LoyaltyPointsActivitiesDashboardHeader({
  title,
  message,
  onPress,
}: LoyaltyPointsActivitiesDashboardHeaderProps) {
  const { header } = appTestIDs.loyaltyPointsActivitiesSection;
  const content = (
    <>
      <View style={styles.row}>
        <Typography
          bold
          uppercase
          accessibilityRole={onPress ? undefined : 'header'}
          style={styles.title}
        >
          {title}
        </Typography>
        {onPress ? <Icon svg={ESvg.CHEVRON} size="sm" /> : null}
      </View>
      <Typography style={styles.message}>{message}</Typography>
    </>
  );
  return onPress ? (
    <Touchable onPress={onPress} testID={header}>
      {content}
    </Touchable>
  ) : (
    <View testID={header}>{content}</View>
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
