import { builtInSettings } from './builtInSettings';
import type { SettingKey } from './settingKeys';

const read = (key: SettingKey) => builtInSettings[key] ?? '';

/** The build-time settings; `settingKeys` says what each is for. */
export const settings = {
  appSyncApiUrl: read('APP_SYNC_API_URL'),
  halcyraApiUrl: read('HALCYRA_API_URL'),
  websiteUrl: read('WEBSITE_URL'),
  customerCareEmail: read('CUSTOMER_CARE_EMAIL'),
  appstoreLink: read('APPSTORE_LINK'),
  playstoreLink: read('PLAYSTORE_LINK'),
  buildType: read('BUILD_TYPE'),
  nodeEnv: read('NODE_ENV'),
  datadogClientToken: read('DATADOG_CLIENT_TOKEN'),
  datadogEnv: read('DATADOG_ENV'),
  rumApplicationId: read('RUM_APPLICATION_ID'),
  hpciSid: read('HPCI_SID'),
  firstdataMerchantIdentifier: read('FIRSTDATA_MERCHANT_IDENTIFIER'),
  stripeMerchantIdentifier: read('STRIPE_MERCHANT_IDENTIFIER'),
  stripeRedirectionLink: read('STRIPE_REDIRECTION_LINK'),
  websiteAndroidShareQuerystring: read('WEBSITE_ANDROID_SHARE_QUERYSTRING'),
  websiteIosShareQuerystring: read('WEBSITE_IOS_SHARE_QUERYSTRING'),
  deleteAccountOneTrustEn: read('DELETE_ACCOUNT_ONE_TRUST_EN'),
  deleteAccountOneTrustFr: read('DELETE_ACCOUNT_ONE_TRUST_FR'),
  deleteAccountOneTrustJa: read('DELETE_ACCOUNT_ONE_TRUST_JA'),
  deleteAccountOneTrustKo: read('DELETE_ACCOUNT_ONE_TRUST_KO'),
  deleteAccountOneTrustZh: read('DELETE_ACCOUNT_ONE_TRUST_ZH'),
  qaDebug: read('QA_DEBUG'),
  qaExpiredToken: read('QA_EXPIRED_TOKEN'),
  qaInvalidToken: read('QA_INVALID_TOKEN'),
};
