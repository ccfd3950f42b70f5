import { StackActions } from '@react-navigation/native';

import { timings } from '../ui/timings';
import { navigationRef } from './navigationRef';
import { findOpenScreen, type ScreenStack } from './openScreens';
import type { WebViewRouteParams } from './routeParams';
import { ERoute } from './routes';

const holds = (stack: ScreenStack | undefined, key: string | undefined): boolean =>
  stack?.routes.some((route) => route.key === key || holds(route.state, key)) ?? false;

/**
 * Shows a web page over whatever is open. An open page keeps its place beneath. `onClosed` is called once the
 * page has lost its place, whichever way: a page may go before it was ever drawn.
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
  // Whoever waits for the page must not depend on being notified.
  const timer = setInterval(look, timings.time1000);
  look();
};
