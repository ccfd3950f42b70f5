/** Fails the type check if the browser's version of a module lacks an export of the phone's version. */
type SameExports<Phone, Browser extends { [Name in keyof Phone]: Phone[Name] }> = [Phone, Browser];

export type PlatformParity = [
  SameExports<typeof import('./applePay'), typeof import('./applePay/index.web')>,
  SameExports<typeof import('./applePayButton'), typeof import('./applePayButton/index.web')>,
  SameExports<typeof import('./applePayManagers'), typeof import('./applePayManagers/index.web')>,
  SameExports<
    typeof import('./authenticationBridge'),
    typeof import('./authenticationBridge/index.web')
  >,
  SameExports<typeof import('./backKey'), typeof import('./backKey/index.web')>,
  SameExports<typeof import('./cardField'), typeof import('./cardField/index.web')>,
  SameExports<typeof import('./cardPayments'), typeof import('./cardPayments/index.web')>,
  SameExports<typeof import('./catalogueMetadata'), typeof import('./catalogueMetadata/index.web')>,
  SameExports<typeof import('./crashlytics'), typeof import('./crashlytics/index.web')>,
  SameExports<typeof import('./deviceInfo'), typeof import('./deviceInfo/index.web')>,
  SameExports<
    typeof import('./engagementPlatform'),
    typeof import('./engagementPlatform/index.web')
  >,
  SameExports<typeof import('./firebaseAnalytics'), typeof import('./firebaseAnalytics/index.web')>,
  SameExports<
    typeof import('./googlePlacesBridge'),
    typeof import('./googlePlacesBridge/index.web')
  >,
  SameExports<typeof import('./hapticView'), typeof import('./hapticView/index.web')>,
  SameExports<typeof import('./haptics'), typeof import('./haptics/index.web')>,
  SameExports<
    typeof import('./installAttribution'),
    typeof import('./installAttribution/index.web')
  >,
  SameExports<typeof import('./installations'), typeof import('./installations/index.web')>,
  SameExports<typeof import('./keyValueStore'), typeof import('./keyValueStore/index.web')>,
  SameExports<typeof import('./locales'), typeof import('./locales/index.web')>,
  SameExports<typeof import('./mailInbox'), typeof import('./mailInbox/index.web')>,
  SameExports<typeof import('./monitoring'), typeof import('./monitoring/index.web')>,
  SameExports<typeof import('./nativeAppMetrics'), typeof import('./nativeAppMetrics/index.web')>,
  SameExports<typeof import('./nativeEvents'), typeof import('./nativeEvents/index.web')>,
  SameExports<typeof import('./network'), typeof import('./network/index.web')>,
  SameExports<typeof import('./openUrl'), typeof import('./openUrl/index.web')>,
  SameExports<typeof import('./permissions'), typeof import('./permissions/index.web')>,
  SameExports<
    typeof import('./pushNotificationBridge'),
    typeof import('./pushNotificationBridge/index.web')
  >,
  SameExports<typeof import('./quentaBridge'), typeof import('./quentaBridge/index.web')>,
  SameExports<typeof import('./remoteConfig'), typeof import('./remoteConfig/index.web')>,
  SameExports<typeof import('./safeArea'), typeof import('./safeArea/index.web')>,
  SameExports<typeof import('./screenReader'), typeof import('./screenReader/index.web')>,
  SameExports<typeof import('./secureStore'), typeof import('./secureStore/index.web')>,
  SameExports<typeof import('./settingsStore'), typeof import('./settingsStore/index.web')>,
  SameExports<typeof import('./shareSheet'), typeof import('./shareSheet/index.web')>,
  SameExports<typeof import('./splashModule'), typeof import('./splashModule/index.web')>,
  SameExports<typeof import('./statusBarView'), typeof import('./statusBarView/index.web')>,
  SameExports<typeof import('./storeReview'), typeof import('./storeReview/index.web')>,
  SameExports<typeof import('./systemBars'), typeof import('./systemBars/index.web')>,
  SameExports<typeof import('./webView'), typeof import('./webView/index.web')>,
  SameExports<typeof import('./clock'), typeof import('./clock.web')>,
  SameExports<typeof import('./externalUrl'), typeof import('./externalUrl.web')>,
];
