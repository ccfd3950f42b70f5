import { VideoView } from 'expo-video';
import Animated from 'react-native-reanimated';

import { splashModule } from '../../platform/splashModule';
import { createStyles } from '../../ui/createStyles';
import { useSplashVideoScreen } from './useSplashVideoScreen';

/** The video that a new customer sees once. */
export const SplashVideoScreen = () => {
  const { player, fadeStyle } = useSplashVideoScreen();
  return (
    <Animated.View style={[styles.screen, fadeStyle]}>
      <VideoView
        player={player}
        contentFit="cover"
        nativeControls={false}
        // Android's default, `surfaceView`, can't fade.
        surfaceType="textureView"
        onFirstFrameRender={splashModule.hideSplash}
        style={styles.film}
      />
    </Animated.View>
  );
};

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  film: { flex: 1 },
});
