const { setFlagsFromString } = require('node:v8');
const { runInNewContext } = require('node:vm');

const { testEnvironment } = require('jest-expo/jest-preset');

const NativeEnvironment = require(testEnvironment);

// Jest ends a worker by force if its exit takes half a second, and then warns of tests that leak. Node.js needs
// longer to free the memory of many test files. So the memory is freed after each file, and what is left at the end
// is the system's to free.
setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc');
process.once('beforeExit', () => process.exit());

/** Clears pending timers after each test file, because a silent login could otherwise fail the next file. */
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
    collectGarbage();
  }
};
