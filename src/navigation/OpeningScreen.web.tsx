import { useLayoutEffect } from 'react';
import { View } from 'react-native';

import { createStyles } from '../ui/createStyles';
import { useDelayedLoading } from '../ui/feedback/useDelayedLoading';
import { OpeningHeader } from '../ui/headers/OpeningHeader';
import { timings } from '../ui/timings';
import { beginOpening } from './coveredScreens.web';
import type { OpeningScreenProps } from './OpeningScreen';

/** Screens don't slide in browsers: the last one stays until the new one is drawn, under a sign if that takes long. */
export const OpeningScreen = ({ header, loadingSign }: OpeningScreenProps) => {
  useLayoutEffect(beginOpening, []);
  return useDelayedLoading(Boolean(loadingSign), timings.time1000) ? (
    <View style={styles.cover}>
      {header && (
        <View style={styles.bar}>
          <OpeningHeader label={header} />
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
