import { navigationRef } from './navigationRef';

/** For tests without screens: what the app opens is written down. Gives the list, the newest last. */
export function recordNavigation(): readonly unknown[] {
  const actions: unknown[] = [];
  const dispatch = (action: unknown) =>
    void actions.push(typeof action === 'function' ? action({ routes: [] }) : action);
  Reflect.set(navigationRef, 'current', {
    dispatch,
    getRootState: () => undefined,
    getCurrentRoute: () => undefined,
  });
  return actions;
}
