import {
  StackActions,
  type NavigationAction,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import type { ERoute } from './routes';

export type ScreenStack = NavigationState | PartialState<NavigationState>;

/**
 * The path from the root to an open screen: each stack on the way, and the position of the next route in it.
 */
type ScreenPath = readonly { stack: ScreenStack; position: number }[];

export const getTopIndex = ({ index, routes }: ScreenStack): number => index ?? routes.length - 1;

/** Finds the topmost open screen with this name. Of the tabs, only the selected one is searched. */
export const findOpenScreen = (
  name: ERoute,
  stack: ScreenStack | undefined = navigationRef.getRootState(),
): ScreenPath | undefined => {
  for (let position = stack ? getTopIndex(stack) : -1; stack && position >= 0; position--) {
    const route = stack.routes[position];
    const inside = route?.state && findOpenScreen(name, route.state);
    if (inside || route?.name === name) return [{ stack, position }, ...(inside ?? [])];
    if (stack.type === 'tab') return undefined;
  }
  return undefined;
};

/** Sends an action to this stack only. */
export const dispatchTo = ({ key }: ScreenStack, action: NavigationAction): void =>
  navigationRef.dispatch({ ...action, target: key });

const pop = (stack: ScreenStack, count: number) => {
  if (count > 0 && stack.type !== 'tab') dispatchTo(stack, StackActions.pop(count));
};

/**
 * Closes the screens above a screen. Returns false if one of them stays open, such as a checkout that is
 * placing an order.
 */
export const closeScreensAbove = (path: ScreenPath): boolean => {
  path.forEach(({ stack, position }) => pop(stack, getTopIndex(stack) - position));
  const root = navigationRef.getRootState();
  return root !== undefined && getTopIndex(root) === path[0]?.position;
};

/** Closes a screen and those above it. */
export const closeScreen = (path: ScreenPath): void => {
  const last = path.at(-1);
  if (last && closeScreensAbove(path)) pop(last.stack, 1);
};
