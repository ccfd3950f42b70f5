import { ERoute } from './routes';

export type LaunchFacts = {
  splashVideoViewed: boolean;
  reducedMotion: boolean;
  preferredGender: string | null | undefined;
  isMaintenanceActive: boolean;
};

export type EntryRoute =
  typeof ERoute.SPLASH_VIDEO | typeof ERoute.GENDER_PREFERENCE | typeof ERoute.TABS;

export type LaunchRoutes = {
  /** What the app shows first. */
  launchRoute: EntryRoute | typeof ERoute.MAINTENANCE;
  /** Where the customer belongs without maintenance; the stack returns to it when that ends. */
  routeAfterMaintenance: EntryRoute;
  /**
   * What becomes of a link that started the app: the first questions come before it, and none leads past
   * the maintenance screen.
   */
  startLinkPolicy: 'open' | 'wait' | 'drop';
};

const decideEntryRoute = (facts: LaunchFacts): EntryRoute => {
  if (!facts.splashVideoViewed && !facts.reducedMotion) {
    return ERoute.SPLASH_VIDEO;
  }
  return facts.preferredGender ? ERoute.TABS : ERoute.GENDER_PREFERENCE;
};

export const decideLaunch = (facts: LaunchFacts): LaunchRoutes => {
  const routeAfterMaintenance = decideEntryRoute(facts);
  return {
    routeAfterMaintenance,
    launchRoute: facts.isMaintenanceActive ? ERoute.MAINTENANCE : routeAfterMaintenance,
    startLinkPolicy: facts.isMaintenanceActive
      ? 'drop'
      : routeAfterMaintenance === ERoute.TABS
        ? 'open'
        : 'wait',
  };
};
