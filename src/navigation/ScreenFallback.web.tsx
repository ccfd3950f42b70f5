import { useLayoutEffect } from 'react';
import { View } from 'react-native';

import { createStyles } from '../ui/createStyles';
import { useDelayedLoading } from '../ui/feedback/useDelayedLoading';
import { FallbackHeader } from '../ui/headers/FallbackHeader';
import { timings } from '../ui/timings';
import { keepPreviousScreenVisible } from './coveredScreens.web';
import type { ScreenFallbackProps } from './ScreenFallback';

/**
 * Screens don't slide in browsers: the previous one stays visible until the new one is rendered. If that
 * takes long, a loading sign covers it.
 */
export const ScreenFallback = ({ header, loadingSign }: ScreenFallbackProps) => {
  useLayoutEffect(keepPreviousScreenVisible, []);
  return useDelayedLoading(Boolean(loadingSign), timings.time1000) ? (
    <View style={styles.cover}>
      {header && (
        <View style={styles.bar}>
          <FallbackHeader label={header} />
        </View>
      )}
      {loadingSign}
    </View>
  ) : null;
};

const styles = createStyles({
  cover: { flex: 1, backgroundColor: '$backgroundColorLoadingOverlay' },
  bar: { backgroundColor: '$backgroundColorDefault' },
});
