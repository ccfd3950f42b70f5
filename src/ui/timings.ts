import { Easing as ScriptThreadEasing } from 'react-native';
import { Easing } from 'react-native-reanimated';

/** Durations in milliseconds. */
export const timings = {
  time66: 66,
  time100: 100,
  time150: 150,
  time200: 200,
  time300: 300,
  time400: 400,
  time500: 500,
  time1000: 1000,
  time3000: 3000,
  time10000: 10000,
} as const;

/** Curves for animations that run on the UI thread. */
export const reanimatedEasings = {
  easeOut: Easing.bezier(0, 0, 0.58, 1),
  easeIn: Easing.bezier(0.58, 0, 1, 1),
  linear: Easing.bezier(0, 0, 1, 1),
};

/** @public Easing curves for React Native's own animations, on the JavaScript thread. */
export const easings = {
  easeOut: ScriptThreadEasing.bezier(0, 0, 0.58, 1),
};
