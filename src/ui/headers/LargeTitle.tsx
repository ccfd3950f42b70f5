import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { styleVariables } from '../styleVariables';
import type { NotificationsKey } from '../toasts/notificationChannels';
import { useToastHeight } from '../toasts/notifications';
import { Typography } from '../Typography';

type LargeTitleProps = {
  children: string;
  notificationsKey?: NotificationsKey;
};

/** The height of a toast with two lines. Such a toast covers only the title. */
const TWO_LINES = styleVariables.$unit * 11;

/** Toasts may cover the title but not the content below, so the title's block grows for a taller toast. */
export function LargeTitle({ children, notificationsKey }: LargeTitleProps) {
  const covered = useToastHeight(notificationsKey);
  return (
    <View style={[styles.block, covered > TWO_LINES && { minHeight: covered }]}>
      <Typography size="lg" bold uppercase accessibilityRole="header" style={styles.title}>
        {children}
      </Typography>
    </View>
  );
}

const styles = createStyles({
  block: {
    paddingTop: '$unit',
    paddingBottom: '$unit * 3',
    paddingHorizontal: '$containerPadding',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  title: { color: '$textColorPrimary' },
});
