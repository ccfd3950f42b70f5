const { testEnvironment } = require('jest-expo/jest-preset');

const NativeEnvironment = require(testEnvironment);

/**
 * Ends with its timers. What an app still waits for after the last test, such as the next silent login, would
 * wake up without its modules, and fail the file that runs by then.
 */
module.exports = class extends NativeEnvironment {
  constructor(...options) {
    super(...options);
    this.timers = new Set();
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      const startNoted = (...values) => {
        if (!this.timers) return undefined;
        const timer = start(...values);
        this.timers.add(timer);
        return timer;
      };
      this.global[name] = Object.assign(startNoted, start);
    }
  }

  async teardown() {
    this.timers.forEach(clearTimeout);
    this.timers = undefined;
    await super.teardown();
  }
};
