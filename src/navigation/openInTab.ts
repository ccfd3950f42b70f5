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

/** What opens a screen in the stack of a tab; nothing where the stack shows it already. */
type Opening = (stack: ScreenStack) => NavigationAction | undefined;

/** The stack of the tab in front; none before the first questions are answered. */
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
 * Opens a screen over those of the tab in front, so that going back leads there. What lies over the tabs
 * closes. The bag does so first, and the screen comes when the bag has slid away.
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
    // A checkout that is placing its order may have kept itself open.
    if (!findOpenScreen(ERoute.BAG_CHECKOUT)) openInFrontStack(opening);
  }, timings.time300);
};
