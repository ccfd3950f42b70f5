import { decideLaunch, type LaunchFacts } from './launchRoute';

const firstStart: LaunchFacts = {
  splashVideoViewed: false,
  reducedMotion: false,
  preferredGender: null,
  isMaintenanceActive: false,
};
const customer = { splashVideoViewed: true, preferredGender: 'women' };

test.each<[string, Partial<LaunchFacts>, string, string, string]>([
  ['a first start', {}, 'SplashVideo', 'SplashVideo', 'wait'],
  [
    'a first start with reduced motion',
    { reducedMotion: true },
    'GenderPreference',
    'GenderPreference',
    'wait',
  ],
  [
    'the video watched, no department',
    { splashVideoViewed: true },
    'GenderPreference',
    'GenderPreference',
    'wait',
  ],
  ['a customer of old', customer, 'Tabs', 'Tabs', 'open'],
  [
    'a department, the video not watched',
    { preferredGender: 'men' },
    'SplashVideo',
    'SplashVideo',
    'wait',
  ],
  [
    'maintenance on a first start',
    { isMaintenanceActive: true },
    'Maintenance',
    'SplashVideo',
    'drop',
  ],
  [
    'maintenance for a customer',
    { ...customer, isMaintenanceActive: true },
    'Maintenance',
    'Tabs',
    'drop',
  ],
])('%s', (_name, facts, launchRoute, routeAfterMaintenance, startLinkPolicy) => {
  expect(decideLaunch({ ...firstStart, ...facts })).toEqual({
    launchRoute,
    routeAfterMaintenance,
    startLinkPolicy,
  });
});
