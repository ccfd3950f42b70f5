import type { ReactNode } from 'react';

import type { FallbackHeaderLabel } from '../ui/headers/FallbackHeader';
import type { checkoutSteps } from './checkoutSteps';
import { createLazyComponents } from './createLazyComponents';
import type { onboardingSteps } from './onboardingSteps';
import { ERoute } from './routes';

type ModuleWith<Name extends string> = { [Screen in Name]: (props: never) => ReactNode } & {
  ScreenPrefetch?: () => ReactNode;
};

/**
 * Creates a loader for the screen that a module exports by this name, and for its `ScreenPrefetch`, if any.
 */
const screen =
  <Name extends string, Module extends ModuleWith<Name>>(name: Name, load: () => Promise<Module>) =>
  async () => {
    const module = await load();
    return { default: module[name], ScreenPrefetch: module.ScreenPrefetch };
  };

const onboardingStep = (route: keyof typeof onboardingSteps) => async () => ({
  default: (await import('./onboardingSteps')).onboardingSteps[route],
});

/** Only new customers see these. The screens after the video share one module. */
export const onboardingScreens = createLazyComponents({
  [ERoute.SPLASH_VIDEO]: screen(
    'SplashVideoScreen',
    () => import('../features/onboarding/SplashVideoScreen'),
  ),
  [ERoute.GENDER_PREFERENCE]: onboardingStep(ERoute.GENDER_PREFERENCE),
  [ERoute.ENABLE_NOTIFICATIONS]: onboardingStep(ERoute.ENABLE_NOTIFICATIONS),
  [ERoute.ENABLE_LOCATION_SERVICES]: onboardingStep(ERoute.ENABLE_LOCATION_SERVICES),
  [ERoute.ENABLE_APP_TRACKING]: onboardingStep(ERoute.ENABLE_APP_TRACKING),
  [ERoute.ONBOARDING_ACCOUNT]: onboardingStep(ERoute.ONBOARDING_ACCOUNT),
});

/** Shows the screen's header before its content is loaded. */
const withHeader = <Load>(component: Load, header: FallbackHeaderLabel = 'header.back') => ({
  component,
  header,
});

/** The heaviest screens of the tabs. */
export const tabScreens = createLazyComponents({
  [ERoute.PRODUCT_LISTING]: screen(
    'ProductListingScreen',
    () => import('../features/listing/ProductListingScreen'),
  ),
  [ERoute.PRODUCT_DETAIL]: withHeader(
    screen('ProductDetailScreen', () => import('../features/product/ProductDetailScreen')),
  ),
  [ERoute.PROFILE]: screen('ProfileScreen', () => import('../features/account/ProfileScreen')),
  [ERoute.ORDER_HISTORY]: withHeader(
    screen('OrderHistoryScreen', () => import('../features/orders/OrderHistoryScreen')),
  ),
  [ERoute.ORDER_DETAILS]: withHeader(
    screen('OrderDetailsScreen', () => import('../features/orders/OrderDetailsScreen')),
  ),
});

/** Screens that open over the tabs or from them. The app starts with one of them only if a link opens it. */
export const overlayScreens = createLazyComponents({
  [ERoute.BAG]: withHeader(
    screen('BagScreen', () => import('../features/bag/BagScreen')),
    'header.close',
  ),
  [ERoute.FILTERS]: screen(
    'ProductListingFiltersScreen',
    () => import('../features/listing/ProductListingFiltersScreen'),
  ),
  [ERoute.SEARCH]: screen('SearchScreen', () => import('../features/search/SearchScreen')),
  [ERoute.SIZE_GUIDE]: screen(
    'SizeGuideScreen',
    () => import('../features/product/SizeGuideScreen'),
  ),
  [ERoute.LOGIN_REGISTER]: screen(
    'LoginRegisterScreen',
    () => import('../features/account/LoginRegisterScreen'),
  ),
  [ERoute.FORGOT_PASSWORD]: screen(
    'ForgotPasswordScreen',
    () => import('../features/account/ForgotPasswordScreen'),
  ),
  [ERoute.WEB_VIEW]: screen('WebViewScreen', () => import('../features/payments/WebViewScreen')),
  [ERoute.SHOP_PREFERENCE]: screen(
    'ShopPreferenceScreen',
    () => import('../features/onboarding/ShopPreferenceScreen'),
  ),
  [ERoute.RETURN_ORDER]: screen('ReturnOrderNavigator', () => import('./ReturnOrderNavigator')),
  [ERoute.ORDER_CANCELLATION]: screen(
    'OrderCancellationScreen',
    () => import('../features/orders/OrderCancellationScreen'),
  ),
  [ERoute.ORDER_EDIT]: screen(
    'OrderEditScreen',
    () => import('../features/orders/OrderEditScreen'),
  ),
  [ERoute.QA_DEBUG]: screen('QADebugScreen', () => import('../config/QADebugScreen')),
  [ERoute.LOYALTY_DETAILS_OF_SERVICE]: screen(
    'LoyaltyServicesScreen',
    () => import('../features/loyalty/LoyaltyServicesScreen'),
  ),
  [ERoute.CONSENT_FORM]: screen(
    'ConsentFormScreen',
    () => import('../features/account/ConsentFormScreen'),
  ),
});

const step = (route: keyof typeof checkoutSteps) => async () => {
  const { checkoutSteps: screens, stepPrefetches } = await import('./checkoutSteps');
  return { default: screens[route], ScreenPrefetch: stepPrefetches[route] };
};

/** All steps of the checkout are in one module, which loads with the first step that is opened. */
export const checkoutScreens = createLazyComponents({
  [ERoute.START_CHECKOUT]: withHeader(step(ERoute.START_CHECKOUT)),
  [ERoute.ADD_CREDIT_CARD]: step(ERoute.ADD_CREDIT_CARD),
  [ERoute.ADD_PROMO_CODE]: step(ERoute.ADD_PROMO_CODE),
  [ERoute.SELECT_PAYMENT_METHOD]: step(ERoute.SELECT_PAYMENT_METHOD),
  [ERoute.SELECT_DELIVERY_METHOD]: step(ERoute.SELECT_DELIVERY_METHOD),
  [ERoute.REVERIFY_CVV]: step(ERoute.REVERIFY_CVV),
  [ERoute.NEW_BILLING_ADDRESS]: step(ERoute.NEW_BILLING_ADDRESS),
  [ERoute.NEW_SHIPPING_ADDRESS]: step(ERoute.NEW_SHIPPING_ADDRESS),
  [ERoute.EDIT_ADDRESS]: step(ERoute.EDIT_ADDRESS),
  [ERoute.SELECT_BILLING_ADDRESS]: step(ERoute.SELECT_BILLING_ADDRESS),
  [ERoute.SELECT_SHIPPING_ADDRESS]: step(ERoute.SELECT_SHIPPING_ADDRESS),
  [ERoute.DRAFT_ORDER_CONFIRMATION]: step(ERoute.DRAFT_ORDER_CONFIRMATION),
});
