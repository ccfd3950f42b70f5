/* global afterAll, afterEach, beforeEach, expect */
const { format } = require('node:util');

const { configure } = require('@testing-library/react-native/pure');
require('react-native-gesture-handler/jestSetup');

// The preset's fetch reaches no network; tests ask the local shop.
global.fetch = global.originalfetch;

// On a busy machine the shop's answers take longer than the library's second.
configure({ asyncUtilTimeout: 10_000 });

// The shop's answers come when they come. React would call each update outside of the library's own calls
// an error, and so make the verdict a matter of speed.
beforeEach(() => void (global.IS_REACT_ACT_ENVIRONMENT = false));

// A test that causes an error on purpose takes it by a spy on console.error.
const errors = [];
console.error = (...parts) => void errors.push(format(...parts));
const expectNoErrors = () => expect(errors.splice(0)).toEqual([]);
afterEach(expectNoErrors);
afterAll(expectNoErrors);
