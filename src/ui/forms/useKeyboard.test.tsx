import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { DeviceEventEmitter, Platform } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { useKeyboardOverlap } from './useKeyboard';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, bottom: 34, left: 0, right: 0 },
};
const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics}>{children}</SafeAreaProvider>
);

// The keyboard covers the lower 336 points of the screen. Android leaves out the navigation bar in its height.
test.each([
  ['ios', 336],
  ['android', 302],
] as const)('the keyboard of %s covers 302 points of a page', (system, height) => {
  jest.replaceProperty(Platform, 'OS', system);
  const { result } = renderHook(useKeyboardOverlap, { wrapper });
  const report = (event: string, endCoordinates: object) =>
    act(() => void DeviceEventEmitter.emit(event, { endCoordinates }));

  expect(result.current).toBe(0);
  report('keyboardDidShow', { screenY: 508, height });
  expect(result.current).toBe(302);
  report('keyboardDidHide', { screenY: 844, height: 0 });
  expect(result.current).toBe(0);
});
