import type { NavigationAction } from '@react-navigation/native';

import { timings } from '../ui/timings';
import {
  closeScreen,
  dispatchTo,
  findOpenScreen,
  getTopIndex,
  closeScreensAbove,
  type ScreenStack,
} from './openScreens';
import { ERoute } from './routes';

let waiting: ReturnType<typeof setTimeout> | undefined;

/**
 * Returns the action that opens a screen in a tab's stack. Returns nothing if the stack already shows the
 * screen.
 */
type Opening = (stack: ScreenStack) => NavigationAction | undefined;

/** The stack of the selected tab; `undefined` during the onboarding. */
export const findActiveTabStack = (): ScreenStack | undefined => {
  const [root] = findOpenScreen(ERoute.TABS) ?? [];
  const tabs = root?.stack.routes[root.position]?.state;
  return tabs?.routes[getTopIndex(tabs)]?.state;
};

const openInFrontStack = (opening: Opening) => {
  const tabs = findOpenScreen(ERoute.TABS);
  const stack = tabs && closeScreensAbove(tabs) ? findActiveTabStack() : undefined;
  const action = stack && opening(stack);
  if (action) dispatchTo(stack, action);
};

/**
 * Opens a screen over the current one of the selected tab, and closes everything above the tabs. If the bag
 * is open, waits until it has slid away.
 */
export const openInTab = (opening: Opening): void => {
  clearTimeout(waiting);
  const bag = findOpenScreen(ERoute.BAG_CHECKOUT);
  if (!bag) {
    openInFrontStack(opening);
    return;
  }
  closeScreen(bag);
  waiting = setTimeout(() => {
    // While an order is being placed, the bag stays open, and the new screen doesn't open.
    if (!findOpenScreen(ERoute.BAG_CHECKOUT)) openInFrontStack(opening);
  }, timings.time300);
};
