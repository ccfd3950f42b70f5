import { StackActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import type { WebViewRouteParams } from './routeParams';
import { ERoute } from './routes';

/** Shows a web page over whatever is open. An open page keeps its place beneath. */
export const openWebView = (params: WebViewRouteParams): void =>
  navigationRef.dispatch(StackActions.push(ERoute.WEB_VIEW, params));
