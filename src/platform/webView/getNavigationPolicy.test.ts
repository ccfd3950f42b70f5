import { getNavigationPolicy } from './getNavigationPolicy';

test.each([
  ['https://pay.example/next', true, 'app decides'],
  ['HTTP://pay.example', true, 'app decides'],
  ['https://captcha.example/box', false, 'page'],
  ['about:blank', true, 'page'],
  ['about:srcdoc', false, 'page'],
  ['blob:https://bank.example/1', false, 'page'],
  ['data:text/html,<b>Log in</b>', true, 'outside'],
  ['tel:+15145550100', true, 'outside'],
  ['alipays://platformapi/startapp', true, 'outside'],
  ['alipays://platformapi/startapp', false, 'outside'],
  // Android doesn't say which frame it is.
  ['https://www.korvel.example/checkout/paywithpaypal', undefined, 'app decides'],
  ['about:blank', undefined, 'page'],
  ['blob:https://bank.example/1', undefined, 'page'],
  ['data:text/html,<b>Log in</b>', undefined, 'page'],
  ['alipays://platformapi/startapp', undefined, 'outside'],
])('%s in the top frame (%s): %s', (url, isTopFrame, destination) => {
  expect(getNavigationPolicy({ url, isTopFrame })).toBe(destination);
});
