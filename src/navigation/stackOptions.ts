import {
  TransitionPresets,
  type StackCardStyleInterpolator,
  type StackNavigationOptions,
} from '@react-navigation/stack';
import { Platform } from 'react-native';

const isBrowser = Platform.OS === 'web';

/** Browsers show no transitions: a covered screen would only lie beside its place. */
const onPhones = (transition: StackNavigationOptions) => (isBrowser ? {} : transition);

export const slideFromRight = onPhones(TransitionPresets.SlideFromRightIOS);
export const slideUpModal = onPhones(TransitionPresets.ModalSlideFromBottomIOS);

/**
 * In a browser a covered screen would be taken off the page and drawn anew at each return, and a list
 * without a height would draw all of its rows.
 */
const browserOptions: StackNavigationOptions = isBrowser
  ? { cardStyle: { flex: 1 }, detachPreviousScreen: false }
  : {};

/** Every screen draws its own header. */
export const headerlessStack: StackNavigationOptions = {
  headerShown: false,
  headerMode: 'screen',
  ...browserOptions,
};

export const forFade: StackCardStyleInterpolator = ({ current }) => ({
  cardStyle: { opacity: current.progress },
});

/** The search fades in late, so that its keyboard and its fields arrive together. */
export const searchCardInterpolator: StackCardStyleInterpolator = ({ current }) => ({
  cardStyle: {
    opacity: current.progress.interpolate({
      inputRange: [0, 0.5, 0.9, 1],
      outputRange: [0, 0.25, 0.7, 1],
    }),
  },
});
