export enum EAppSyncErrorType {
  MAINTENANCE = 'Maintenance',
}

export enum EDataSource {
  HALCYRA = 'halcyra',
  APPSYNC = 'appSync',
}

export enum Gender {
  Men = 'men',
  Women = 'women',
  EverythingElse = 'everything-else',
}

export enum EFilterType {
  BRANDS = 'brands',
  CATEGORIES = 'categories',
  COLORS = 'colors',
  SIZES = 'sizes',
  TAGS = 'tags',
}

export enum EPaymentMethod {
  CREDIT_CARD = 'credit',
  PAYPAL = 'paypal',
  ALIPAY = 'alipay',
  APPLE_PAY = 'applePay',
  KLARNA = 'klarna',
}

/** @public */
export enum EPaymentProcessor {
  STRIPE,
  FIRST_DATA,
}

/** @public Payment methods that an order input spells differently from `EPaymentMethod`. */
export enum EOrderInputPaymentMethod {
  APPLE_PAY = 'applepay',
}

export enum EMenuLoginRegister {
  LOGIN = 'login',
  REGISTER = 'register',
}

export enum ELoginRedirectType {
  PS = 'ps',
}
