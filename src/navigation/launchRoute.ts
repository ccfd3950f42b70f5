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
  launchRoute: EntryRoute | typeof ERoute.MAINTENANCE;
  /** The first screen that isn't the maintenance screen. */
  routeAfterMaintenance: EntryRoute;
  /**
   * What happens to a link that started the app. During the onboarding, it waits. During maintenance, it is
   * dropped.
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
