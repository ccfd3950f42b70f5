/** Events of the channel that the JavaScript and the native shell share. */
export enum ENativeEvent {
  GO_TO_CART = 'cart.goToCart',
  REFRESH_CART = 'cart.refresh',
  ACCEPT_CONSENT_FORM = 'consentForm.accept',
  SESSION_EXPIRED = 'session.expired',
  SESSION_RENEW = 'session.renew',
  WV_CLOSE = 'webview.close',
  WV_PROCEED_WITH_NEW_URL = 'webview.proceedWithNewUrl',
  WV_MESSAGE = 'webview.message',
  WV_NAVIGATION_STATE_CHANGE = 'webview.navigationStateChange',
  WV_SHOULD_START_LOAD_WITH_REQUEST = 'webview.shouldStartLoadWithRequest',
}
