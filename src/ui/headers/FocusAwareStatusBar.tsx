import { useIsFocused } from '@react-navigation/native';

import { StatusBarView } from '../../platform/statusBarView';
import type { StatusBarViewProps } from '../../platform/statusBarView/contract';

/** Sets the look of the phone's status bar while the enclosing screen is in front. */
export function FocusAwareStatusBar(props: StatusBarViewProps) {
  return useIsFocused() ? (
    <StatusBarView barStyle="light-content" translucent backgroundColor="transparent" {...props} />
  ) : null;
}
