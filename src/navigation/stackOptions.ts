import {
  TransitionPresets,
  type StackCardStyleInterpolator,
  type StackNavigationOptions,
} from '@react-navigation/stack';
import { Platform } from 'react-native';

const isBrowser = Platform.OS === 'web';

/** No transitions in browsers: they would only shift the covered screen to the side. */
const onPhones = (transition: StackNavigationOptions) => (isBrowser ? {} : transition);

export const slideFromRight = onPhones(TransitionPresets.SlideFromRightIOS);
export const slideUpModal = onPhones(TransitionPresets.ModalSlideFromBottomIOS);

/**
 * `flex` keeps lists from rendering all of their rows. `detachPreviousScreen: false` saves browsers a new
 * layout when the customer returns.
 */
const browserOptions: StackNavigationOptions = isBrowser
  ? { cardStyle: { flex: 1 }, detachPreviousScreen: false }
  : {};

/** Every screen renders its own header. */
export const headerlessStack: StackNavigationOptions = {
  headerShown: false,
  headerMode: 'screen',
  ...browserOptions,
};

export const forFade: StackCardStyleInterpolator = ({ current }) => ({
  cardStyle: { opacity: current.progress },
});

/** The search fades in late, so that the keyboard and the fields appear together. */
export const searchCardInterpolator: StackCardStyleInterpolator = ({ current }) => ({
  cardStyle: {
    opacity: current.progress.interpolate({
      inputRange: [0, 0.5, 0.9, 1],
      outputRange: [0, 0.25, 0.7, 1],
    }),
  },
});
