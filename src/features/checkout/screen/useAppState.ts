import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

const subscribe = (listener: () => void) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};
const read = () => AppState.currentState;

/** "active", or where else the app is. */
export const useAppState = () => useSyncExternalStore(subscribe, read);
