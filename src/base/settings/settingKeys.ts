export type Setting = {
  readonly meaning: string;
  /** Used if a build doesn't set the key. Suits the local shop. */
  readonly localDefault: string;
  /** Set if phones can't use `localDefault`: the setting may stay 'empty', or is 'needed' from the build. */
  readonly onPhones?: 'empty' | 'needed';
};

/** All build-time settings. A build sets them as environment variables, which `settingsOfBuild` reads. */
export const settingKeys = {
  APP_SYNC_API_URL: {
    localDefault: '/graphql/commerce',
    onPhones: 'needed',
    meaning: 'URL of the commerce API',
  },
  HALCYRA_API_URL: {
    localDefault: '/graphql/catalogue',
    onPhones: 'needed',
    meaning: 'URL of the catalogue gateway',
  },
  WEBSITE_URL: {
    localDefault: 'https://www.korvel.example',
    meaning: 'The web shop, for pages and links that the app opens',
  },
  CUSTOMER_CARE_EMAIL: {
    localDefault: 'care@korvel.example',
    meaning: 'Where customers write to, also named in texts',
  },
  APPSTORE_LINK: {
    localDefault: 'https://apps.korvel.example/ios',
    meaning: "The app's page in the App Store, where a forced update leads",
  },
  PLAYSTORE_LINK: {
    localDefault: 'https://apps.korvel.example/android',
    meaning: "The app's page in Google Play, where a forced update leads",
  },
  BUILD_TYPE: {
    localDefault: 'dev',
    onPhones: 'empty',
    meaning: '"dev" accepts payment returns on the test web host too',
  },
  NODE_ENV: {
    localDefault: 'development',
    meaning: '"production", "development" or "test", set by the build tools',
  },
  DATADOG_CLIENT_TOKEN: { localDefault: '', meaning: 'Client token of the monitoring service' },
  DATADOG_ENV: {
    localDefault: 'local',
    meaning: 'Environment named in monitoring; "prod" samples one session in ten',
  },
  RUM_APPLICATION_ID: { localDefault: '', meaning: 'Application id of the monitoring service' },
  HPCI_SID: { localDefault: 'local', meaning: 'Site id of the hosted card-entry page' },
  FIRSTDATA_MERCHANT_IDENTIFIER: {
    localDefault: 'merchant.example.korvel.firstdata',
    meaning: 'Apple Pay merchant id for First Data',
  },
  STRIPE_MERCHANT_IDENTIFIER: {
    localDefault: 'merchant.example.korvel.stripe',
    meaning: 'Apple Pay merchant id for Stripe',
  },
  STRIPE_REDIRECTION_LINK: {
    localDefault: 'korvel',
    meaning: 'Scheme that brings a customer back from Alipay and Klarna',
  },
  WEBSITE_ANDROID_SHARE_QUERYSTRING: {
    localDefault: 'utm_source=app&utm_medium=share&utm_campaign=android',
    meaning: 'Query of product links shared from Android',
  },
  WEBSITE_IOS_SHARE_QUERYSTRING: {
    localDefault: 'utm_source=app&utm_medium=share&utm_campaign=ios',
    meaning: 'Query of product links shared from iOS',
  },
  DELETE_ACCOUNT_ONE_TRUST_EN: {
    localDefault: 'https://privacy.korvel.example/delete-account/en',
    meaning: 'Page for deleting an account, in English',
  },
  DELETE_ACCOUNT_ONE_TRUST_FR: {
    localDefault: 'https://privacy.korvel.example/delete-account/fr',
    meaning: 'The same page in French',
  },
  DELETE_ACCOUNT_ONE_TRUST_JA: {
    localDefault: 'https://privacy.korvel.example/delete-account/ja',
    meaning: 'The same page in Japanese',
  },
  DELETE_ACCOUNT_ONE_TRUST_KO: {
    localDefault: 'https://privacy.korvel.example/delete-account/ko',
    meaning: 'The same page in Korean',
  },
  DELETE_ACCOUNT_ONE_TRUST_ZH: {
    localDefault: 'https://privacy.korvel.example/delete-account/zh',
    meaning: 'The same page in Chinese',
  },
  QA_DEBUG: {
    localDefault: 'true',
    onPhones: 'empty',
    meaning: '"true" opens the testers\' screen on the profile',
  },
  QA_EXPIRED_TOKEN: {
    localDefault: 'eyJhbGciOiJub25lIn0.eyJleHAiOjE1Nzc4MzY4MDB9.',
    meaning: "Session token, expired in 2020, that the testers' screen can store",
  },
  QA_INVALID_TOKEN: {
    localDefault: 'not-a-token',
    meaning: "Unusable session token that the testers' screen can store",
  },
} as const satisfies Record<string, Setting>;

export type SettingKey = keyof typeof settingKeys;
