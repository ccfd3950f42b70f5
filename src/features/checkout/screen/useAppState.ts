import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

const subscribe = (listener: () => void) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};
const read = () => AppState.currentState;

/** "active", "background" or another state of React Native's `AppState`. */
export const useAppState = () => useSyncExternalStore(subscribe, read);
