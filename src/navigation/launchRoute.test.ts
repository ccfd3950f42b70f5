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
    'a customer without a department, who has seen the video',
    { splashVideoViewed: true },
    'GenderPreference',
    'GenderPreference',
    'wait',
  ],
  ['a returning customer', customer, 'Tabs', 'Tabs', 'open'],
  [
    'a customer with a department, who has not seen the video',
    { preferredGender: 'men' },
    'SplashVideo',
    'SplashVideo',
    'wait',
  ],
  [
    'a first start during maintenance',
    { isMaintenanceActive: true },
    'Maintenance',
    'SplashVideo',
    'drop',
  ],
  [
    'a returning customer during maintenance',
    { ...customer, isMaintenanceActive: true },
    'Maintenance',
    'Tabs',
    'drop',
  ],
])('launch for %s', (_name, facts, launchRoute, routeAfterMaintenance, startLinkPolicy) => {
  expect(decideLaunch({ ...firstStart, ...facts })).toEqual({
    launchRoute,
    routeAfterMaintenance,
    startLinkPolicy,
  });
});
