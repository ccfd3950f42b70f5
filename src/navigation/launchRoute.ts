import { ERoute } from './routes';

export type LaunchFacts = {
  splashVideoViewed: boolean;
  reducedMotion: boolean;
  preferredGender: string | null | undefined;
  isMaintenanceActive: boolean;
};

export type KeptRoute =
  typeof ERoute.SPLASH_VIDEO | typeof ERoute.GENDER_PREFERENCE | typeof ERoute.TABS;

export type LaunchRoutes = {
  /** What the app shows first. */
  launchRoute: KeptRoute | typeof ERoute.MAINTENANCE;
  /** Where the customer belongs without maintenance; the stack returns to it when that ends. */
  keptRoute: KeptRoute;
  /**
   * What becomes of a link that started the app: the first questions come before it, and none leads past
   * the maintenance screen.
   */
  startLinks: 'open' | 'wait' | 'drop';
};

const keptRouteOf = (facts: LaunchFacts): KeptRoute => {
  if (!facts.splashVideoViewed && !facts.reducedMotion) {
    return ERoute.SPLASH_VIDEO;
  }
  return facts.preferredGender ? ERoute.TABS : ERoute.GENDER_PREFERENCE;
};

export const decideLaunch = (facts: LaunchFacts): LaunchRoutes => {
  const keptRoute = keptRouteOf(facts);
  return {
    keptRoute,
    launchRoute: facts.isMaintenanceActive ? ERoute.MAINTENANCE : keptRoute,
    startLinks: facts.isMaintenanceActive ? 'drop' : keptRoute === ERoute.TABS ? 'open' : 'wait',
  };
};
