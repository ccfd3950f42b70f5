/**
 * Fails the type check when a stand-in lacks an export of its phone twin. The bundler picks the twin
 * by itself, so that a missing one would otherwise only show in the browser.
 */
type Twins<Phone, Browser extends { [Name in keyof Phone]: Phone[Name] }> = [Phone, Browser];

export type CheckedTwins = [
  Twins<typeof import('./applePay'), typeof import('./applePay/index.web')>,
  Twins<typeof import('./applePayButton'), typeof import('./applePayButton/index.web')>,
  Twins<typeof import('./applePayManagers'), typeof import('./applePayManagers/index.web')>,
  Twins<typeof import('./authenticationBridge'), typeof import('./authenticationBridge/index.web')>,
  Twins<typeof import('./backKey'), typeof import('./backKey/index.web')>,
  Twins<typeof import('./cardField'), typeof import('./cardField/index.web')>,
  Twins<typeof import('./cardPayments'), typeof import('./cardPayments/index.web')>,
  Twins<typeof import('./catalogueMetadata'), typeof import('./catalogueMetadata/index.web')>,
  Twins<typeof import('./crashlytics'), typeof import('./crashlytics/index.web')>,
  Twins<typeof import('./deviceInfo'), typeof import('./deviceInfo/index.web')>,
  Twins<typeof import('./engagementPlatform'), typeof import('./engagementPlatform/index.web')>,
  Twins<typeof import('./firebaseAnalytics'), typeof import('./firebaseAnalytics/index.web')>,
  Twins<typeof import('./googlePlacesBridge'), typeof import('./googlePlacesBridge/index.web')>,
  Twins<typeof import('./hapticView'), typeof import('./hapticView/index.web')>,
  Twins<typeof import('./haptics'), typeof import('./haptics/index.web')>,
  Twins<typeof import('./installAttribution'), typeof import('./installAttribution/index.web')>,
  Twins<typeof import('./installations'), typeof import('./installations/index.web')>,
  Twins<typeof import('./keyValueStore'), typeof import('./keyValueStore/index.web')>,
  Twins<typeof import('./locales'), typeof import('./locales/index.web')>,
  Twins<typeof import('./mailInbox'), typeof import('./mailInbox/index.web')>,
  Twins<typeof import('./monitoring'), typeof import('./monitoring/index.web')>,
  Twins<typeof import('./nativeAppMetrics'), typeof import('./nativeAppMetrics/index.web')>,
  Twins<typeof import('./nativeEvents'), typeof import('./nativeEvents/index.web')>,
  Twins<typeof import('./network'), typeof import('./network/index.web')>,
  Twins<typeof import('./openUrl'), typeof import('./openUrl/index.web')>,
  Twins<typeof import('./permissions'), typeof import('./permissions/index.web')>,
  Twins<
    typeof import('./pushNotificationBridge'),
    typeof import('./pushNotificationBridge/index.web')
  >,
  Twins<typeof import('./quentaBridge'), typeof import('./quentaBridge/index.web')>,
  Twins<typeof import('./remoteConfig'), typeof import('./remoteConfig/index.web')>,
  Twins<typeof import('./safeArea'), typeof import('./safeArea/index.web')>,
  Twins<typeof import('./screenReader'), typeof import('./screenReader/index.web')>,
  Twins<typeof import('./secureStore'), typeof import('./secureStore/index.web')>,
  Twins<typeof import('./settingsStore'), typeof import('./settingsStore/index.web')>,
  Twins<typeof import('./shareSheet'), typeof import('./shareSheet/index.web')>,
  Twins<typeof import('./splashModule'), typeof import('./splashModule/index.web')>,
  Twins<typeof import('./statusBarView'), typeof import('./statusBarView/index.web')>,
  Twins<typeof import('./storeReview'), typeof import('./storeReview/index.web')>,
  Twins<typeof import('./systemBars'), typeof import('./systemBars/index.web')>,
  Twins<typeof import('./webView'), typeof import('./webView/index.web')>,
  Twins<typeof import('./clock'), typeof import('./clock.web')>,
  Twins<typeof import('./outsideAddress'), typeof import('./outsideAddress.web')>,
];
