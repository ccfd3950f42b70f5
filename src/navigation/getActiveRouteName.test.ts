import { getActiveRouteName } from './getActiveRouteName';

const nested = {
  name: 'TabShop',
  state: { index: 0, routes: [{ name: 'Listing' }, { name: 'Product' }] },
};

test.each([
  ['no state', undefined, ''],
  ['no routes', { index: 0, routes: [] }, ''],
  ['a nested screen', { index: 1, routes: [{ name: 'TabHome' }, nested] }, 'Listing'],
  ['no index', { routes: [{ name: 'Tabs' }, { name: 'Search' }] }, 'Search'],
])('the name of the active screen with %s', (_name, state, expected) => {
  expect(getActiveRouteName(state)).toBe(expected);
});
