// Loads these fakes at the start, so that testers can set their answers before the app asks for them. Other
// fakes load when they are first used.
import './applePay/index.web';
import './applePayManagers/index.web';
import './authenticationBridge/index.web';
import './catalogueMetadata/index.web';
import './crashlytics/index.web';
import './deviceInfo/index.web';
import './engagementPlatform/index.web';
import './firebaseAnalytics/index.web';
import './installAttribution/index.web';
import './installations/index.web';
import './keyValueStore/index.web';
import './network/index.web';
import './openUrl/index.web';
import './permissions/index.web';
import './pushNotificationBridge/index.web';
import './quentaBridge/index.web';
import './remoteConfig/index.web';
import './secureStore/index.web';
import './shareSheet/index.web';
import './splashModule/index.web';
import './storeReview/index.web';
