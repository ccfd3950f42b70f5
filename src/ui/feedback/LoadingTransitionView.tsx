import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { absoluteFill, createStyles } from '../createStyles';
import { timings } from '../timings';

const DURATION_TRANSITION = timings.time300;

type LoadingTransitionViewProps = {
  loading?: boolean;
  withLoadingAnimation?: boolean;
  children: (state: { loading: boolean }) => ReactNode;
};

/** Shows grey blocks while loading. With `withLoadingAnimation`, they fade into the content. */
export function LoadingTransitionView({
  loading = false,
  withLoadingAnimation = false,
  children,
}: LoadingTransitionViewProps) {
  // Sections without the animation skip `FadingView`, which would slow down a long page.
  return withLoadingAnimation ? (
    <FadingView loading={loading}>{children}</FadingView>
  ) : (
    children({ loading })
  );
}

function FadingView({
  loading,
  children,
}: Pick<LoadingTransitionViewProps, 'children'> & { loading: boolean }) {
  const loaded = useSharedValue(loading ? 0 : 1);

  useEffect(() => {
    loaded.set(withTiming(loading ? 0 : 1, { duration: DURATION_TRANSITION }));
    return () => cancelAnimation(loaded);
  }, [loaded, loading]);

  const contentStyle = useAnimatedStyle(() => ({ opacity: loaded.get() }));
  const skeletonStyle = useAnimatedStyle(() => ({ opacity: 1 - loaded.get() }));

  return (
    <View>
      <Animated.View style={contentStyle}>{children({ loading })}</Animated.View>
      <Animated.View
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        style={[styles.skeleton, skeletonStyle]}
      >
        {children({ loading: true })}
      </Animated.View>
    </View>
  );
}

const styles = createStyles({
  // After fading out, the grey blocks still lie over the content: touches must pass through them.
  skeleton: { ...absoluteFill, pointerEvents: 'none' },
});
