import { StackActions } from '@react-navigation/native';

import { timings } from '../ui/timings';
import { navigationRef } from './navigationRef';
import { findOpenScreen, type ScreenStack } from './openScreens';
import type { WebViewRouteParams } from './routeParams';
import { ERoute } from './routes';

const holds = (stack: ScreenStack | undefined, key: string | undefined): boolean =>
  stack?.routes.some((route) => route.key === key || holds(route.state, key)) ?? false;

/**
 * Shows a web page over the current screen. If another page is open, it stays open below. `onClosed` is
 * called once the new page is closed in any way, even if it was never rendered.
 */
export const openWebView = (params: WebViewRouteParams, onClosed?: () => void): void => {
  navigationRef.dispatch(StackActions.push(ERoute.WEB_VIEW, params));
  if (!onClosed) return;
  const { stack, position = 0 } = findOpenScreen(ERoute.WEB_VIEW)?.at(-1) ?? {};
  const key = stack?.routes[position]?.key;
  const look = () => {
    if (key && holds(navigationRef.getRootState(), key)) return;
    stopWatching();
    clearInterval(timer);
    onClosed();
  };
  const stopWatching = navigationRef.addListener('state', look);
  // Doesn't rely on `state` events alone, because a payment may wait for `onClosed`.
  const timer = setInterval(look, timings.time1000);
  look();
};
