import type { StackNavigationOptions } from '@react-navigation/stack';
import { useWindowDimensions } from 'react-native';

import { slideFromRight, headerlessStack } from './stackOptions';

/** For the stacks of the three tabs: a swipe back may begin anywhere on the screen. */
export const useTabStackOptions = (): StackNavigationOptions => {
  const { width } = useWindowDimensions();
  return { ...headerlessStack, ...slideFromRight, gestureResponseDistance: width };
};
