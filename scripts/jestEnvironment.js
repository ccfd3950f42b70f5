const { testEnvironment } = require('jest-expo/jest-preset');

const NativeEnvironment = require(testEnvironment);

/**
 * Ends with its timers. What an app still waits for after the last test, such as the next silent login, would
 * wake up without its modules, and fail the file that runs by then.
 */
module.exports = class extends NativeEnvironment {
  constructor(...options) {
    super(...options);
    const { setTimeout } = this.global;
    const start = (...values) => {
      if (!this.timers) return undefined;
      const timer = setTimeout(...values);
      this.timers.add(timer);
      return timer;
    };
    this.timers = new Set();
    this.global.setTimeout = Object.assign(start, setTimeout);
  }

  async teardown() {
    this.timers.forEach(clearTimeout);
    this.timers = undefined;
    await super.teardown();
  }
};
