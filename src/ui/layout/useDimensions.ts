import { useState } from 'react';
import { StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BOTTOM_NAVIGATION_HEIGHT, styleVariables } from '../styleVariables';

type ScreenDimensions = {
  statusBarHeight: number;
  mainNavBarHeight: number;
  headerHeight: number;
  headerAndStatusBarHeight: number;
  bottomNavHeight: number;
};

const HEADER_HEIGHT = styleVariables.$unit * 9;

export const useDimensions = (): ScreenDimensions => {
  const insets = useSafeAreaInsets();
  // During some screen changes, the top inset is 0 for a moment. Headers would jump without this state.
  const [largestInset, setLargestInset] = useState(0);
  if (insets.top > largestInset) {
    setLargestInset(insets.top);
  }
  const statusBarHeight = StatusBar.currentHeight || Math.max(insets.top, largestInset);
  return {
    statusBarHeight,
    mainNavBarHeight: insets.bottom,
    headerHeight: HEADER_HEIGHT,
    headerAndStatusBarHeight: statusBarHeight + HEADER_HEIGHT,
    bottomNavHeight: BOTTOM_NAVIGATION_HEIGHT + insets.bottom,
  };
};
