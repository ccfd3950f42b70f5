/** The names of all routes, for the navigators that register them and the screens that open them. */
export const ERoute = {
  QA_DEBUG: 'QADebug',
  SPLASH_VIDEO: 'SplashVideo',
  GENDER_PREFERENCE: 'GenderPreference',
  ENABLE_LOCATION_SERVICES: 'EnableLocationServices',
  ENABLE_NOTIFICATIONS: 'EnableNotifications',
  ENABLE_APP_TRACKING: 'EnableAppTracking',
  ONBOARDING_ACCOUNT: 'OnboardingAccount',
  FORGOT_PASSWORD: 'ForgotPassword',
  PRODUCT_DETAIL: 'ProductDetail',
  PRODUCT_LISTING: 'ProductListing',
  TAB_HOME: 'TabHome',
  TAB_PROFILE: 'TabProfile',
  TAB_SHOP: 'TabShop',
  HOME: 'Home',
  PROFILE: 'Profile',
  FILTERS: 'Filters',
  SEARCH: 'Search',
  TABS: 'Tabs',
  LOGIN_REGISTER: 'LoginRegister',
  LOYALTY_DETAILS_OF_SERVICE: 'LoyaltyDetailsOfService',
  LOYALTY_DASHBOARD: 'LoyaltyDashboard',
  BAG_CHECKOUT: 'BagCheckout',
  BAG: 'Bag',
  CHECKOUT: 'Checkout',
  START_CHECKOUT: 'StartCheckout',
  START_CHECKOUT_MODAL: 'StartCheckoutModal',
  WEB_VIEW: 'Web View',
  MAINTENANCE: 'Maintenance',
  NEW_BILLING_ADDRESS: 'NewBillingAddress',
  NEW_SHIPPING_ADDRESS: 'NewShippingAddress',
  ADD_CREDIT_CARD: 'AddCreditCard',
  SELECT_BILLING_ADDRESS: 'SelectBillingAddress',
  SELECT_SHIPPING_ADDRESS: 'SelectShippingAddress',
  SELECT_PAYMENT_METHOD: 'SelectPaymentMethod',
  SIZE_GUIDE: 'SizeGuide',
  SELECT_DELIVERY_METHOD: 'SelectDeliveryMethod',
  SHOP_PREFERENCE: 'ShopPreference',
  ADD_PROMO_CODE: 'AddPromoCode',
  ORDER_HISTORY: 'OrderHistory',
  ORDER_CONFIRMATION: 'OrderConfirmation',
  ORDER_EDIT: 'OrderEdit',
  ORDER_DETAILS: 'OrderDetails',
  ORDER_CANCELLATION: 'OrderCancellation',
  EDIT_ADDRESS: 'EditAddress',
  WISHLIST_LANDING: 'WishlistLanding',
  REVERIFY_CVV: 'ReverifyCVV',
  RETURN_ORDER: 'ReturnOrder',
  RETURN_ORDER_SELECT_ITEMS: 'ReturnOrderSelectItems',
  RETURN_ORDER_DETAILS: 'ReturnOrderDetails',
  RETURN_ORDER_CONFIRMATION: 'ReturnOrderConfirmation',
  FORCE_UPDATE: 'ForceUpdate',
  DRAFT_ORDER_CHECKOUT_SCREEN: 'DraftOrderCheckoutScreen',
  DRAFT_ORDER_CONFIRMATION: 'DraftOrderConfirmation',
  LOYALTY_POINT_ACTIVITY_SCREEN: 'LoyaltyPointsActivitiesScreen',
  CONSENT_FORM: 'ConsentForm',
} as const;

export type ERoute = (typeof ERoute)[keyof typeof ERoute];

/** The scheme of the app's own links, without "://". */
export const DEEPLINK_SCHEMA = 'korvel';

/** A department in the website's paths, in English or French. */
export const GENDER_PATHS = /^(?:men|hommes|women|femmes|everything-else|divers)$/;

/** The routes for the `destination` of a home page widget. */
export const mapDestinationToRoute = {
  plp: ERoute.TABS,
  wishlist: ERoute.WISHLIST_LANDING,
} as const;
