/* global afterAll, afterEach, beforeEach, expect */
const { format } = require('node:util');

const { configure } = require('@testing-library/react-native/pure');
require('react-native-gesture-handler/jestSetup');

// Before any module subscribes to `AppState`.
require('../src/base/testAppState');

// The preset replaces `fetch` with one that has no network. Tests need the original for the local shop.
global.fetch = global.originalfetch;

// React Native warns once that `InteractionManager` is deprecated. React Navigation still uses it.
const { warn } = console;
console.warn = () => {};
void require('react-native').InteractionManager;
console.warn = warn;

// On a busy machine, the local shop may take longer than the library's default of one second.
configure({ asyncUtilTimeout: 10_000 });

// Turns off React's errors about updates outside of `act`, because the local shop may answer at any time.
beforeEach(() => void (global.IS_REACT_ACT_ENVIRONMENT = false));

// An unexpected error in the console fails the test. A test that causes an error on purpose spies on
// `console.error`.
const errors = [];
console.error = (...parts) => void errors.push(format(...parts));
const expectNoErrors = () => expect(errors.splice(0)).toEqual([]);
afterEach(expectNoErrors);
afterAll(expectNoErrors);
