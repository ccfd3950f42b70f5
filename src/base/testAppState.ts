import { AppState, type AppStateStatus } from 'react-native';

type Listener = (state: AppStateStatus) => void;

const listeners = new Set<Listener>();

// React Native's preset for Jest has an `AppState` without events.
jest.mocked(AppState.addEventListener).mockImplementation((_type, listener: Listener) => {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
});

/** Sends the app to the background, or brings it back. */
export function changeAppState(state: AppStateStatus): void {
  AppState.currentState = state;
  [...listeners].forEach((listener) => listener(state));
}
