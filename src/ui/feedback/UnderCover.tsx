import { Platform, View, type ViewProps } from 'react-native';

import { createStyles } from '../createStyles';

/**
 * What a loading sign comes to lie over: screen readers of phones would go on reading and pressing it.
 * Browsers leave the focus in it, for when the sign has gone.
 */
export const UnderCover = ({
  isCovered,
  style,
  ...viewProps
}: ViewProps & { isCovered: boolean }) => (
  <View
    aria-hidden={Platform.OS === 'web' ? undefined : isCovered}
    {...viewProps}
    style={[styles.fill, style]}
  />
);

const styles = createStyles({ fill: { flex: 1 } });
