import { settingsOfBuild } from './settingsOfBuild';

const addresses = {
  APP_SYNC_API_URL: 'https://commerce.example/graphql',
  HALCYRA_API_URL: 'https://catalogue.example/graphql',
};

test.each([
  ['ios', addresses, []],
  ['android', { ...addresses, HALCYRA_API_URL: '' }, ['HALCYRA_API_URL']],
  ['ios', { ...addresses, APP_SYNC_API_URL: '/graphql/commerce' }, ['APP_SYNC_API_URL']],
  ['ios', { ...addresses, APP_SYNC_API_URL: 'https://…' }, ['APP_SYNC_API_URL']],
  ['android', {}, ['APP_SYNC_API_URL', 'HALCYRA_API_URL']],
  ['web', {}, []],
])('a build for %s with %j misses %j', (platform, environment, missing) => {
  expect(settingsOfBuild(platform, environment).missing).toEqual(missing);
});

test("the testers' screen is available with the local shop, and on phones if the build enables it", () => {
  const isOpen = (platform: string, environment = {}) =>
    settingsOfBuild(platform, environment).values.QA_DEBUG === 'true';
  expect(isOpen('web')).toBe(true);
  expect(isOpen('ios', addresses)).toBe(false);
  expect(isOpen('android', { ...addresses, QA_DEBUG: 'true' })).toBe(true);
});
