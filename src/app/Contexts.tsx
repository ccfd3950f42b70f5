import type { ComponentType, PropsWithChildren, ReactNode } from 'react';

import { CartProvider } from '../features/bag/cart';
import { DraftOrderProvider } from '../features/checkout/checkout';
import { CheckoutTimeProvider } from '../features/checkout/checkoutTime';
import { HomeBannersProvider } from '../features/home/homeBanners';
import { AllCategoriesAndBrandsProvider } from '../features/listing/catalogueMetadata';
import { SavedFiltersProvider } from '../features/listing/savedFilters';
import { ReturnProvider } from '../features/returns/returnRequest';
import { NavigatorStatusProvider } from '../navigation/navigatorStatus';
import { CountryProvider } from '../state/country';
import { CustomersProvider } from '../state/customer';
import { RecentlyViewedProductsProvider } from '../state/recentlyViewedProducts';
import { SalesInfosProvider } from '../state/salesInfo';
import { AppReviewProvider } from '../telemetry/appReview';
import { CrashlyticsProvider } from '../telemetry/crashHistory';
import { EngagementProvider } from '../telemetry/engagementTime';
import { NotificationsProvider } from '../ui/toasts/notifications';

/** Outermost first. A provider may read those above it, but not those below. */
const providers: readonly ComponentType<{ children: ReactNode }>[] = [
  CrashlyticsProvider, // reads none
  EngagementProvider, // reads none
  AppReviewProvider, // reads crash history, engagement time
  NavigatorStatusProvider, // reads none
  NotificationsProvider, // reads none
  CountryProvider, // reads none; shows nothing until a country is known
  CustomersProvider, // reads country, notifications
  CheckoutTimeProvider, // reads none
  DraftOrderProvider, // reads country, customer, notifications, checkout time, app review
  ReturnProvider, // reads customer, notifications
  CartProvider, // reads country, customer, notifications, draft order
  HomeBannersProvider, // reads none
  RecentlyViewedProductsProvider, // reads none
  SalesInfosProvider, // reads customer
  AllCategoriesAndBrandsProvider, // reads country
  SavedFiltersProvider, // reads customer
];

export const Contexts = ({ children }: PropsWithChildren) =>
  providers.reduceRight((inner, Provider) => <Provider>{inner}</Provider>, children);
