import { useLayoutEffect } from 'react';
import { View } from 'react-native';

import { createStyles } from '../ui/createStyles';
import { useDelayedLoading } from '../ui/feedback/useDelayedLoading';
import { FallbackHeader } from '../ui/headers/FallbackHeader';
import { timings } from '../ui/timings';
import { keepPreviousScreenVisible } from './coveredScreens.web';
import type { ScreenFallbackProps } from './ScreenFallback';

/** Screens don't slide in browsers: the last one stays until the new one is drawn, under a sign if that takes long. */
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
