const NativePhone = require('@react-native/jest-preset').testEnvironment;

/**
 * Where the tests of screens run. Screens leave timers behind, and a run of one file, which has no worker process that
 * could be ended, would wait up to five minutes for them.
 */
module.exports = class TestedPhone extends require(NativePhone) {
  timers = [];

  async setup() {
    await super.setup();
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      this.global[name] = (...call) => {
        const timer = start(...call);
        this.timers.push(timer);
        return timer;
      };
    }
  }

  async teardown() {
    this.timers.forEach(clearTimeout);
    await super.teardown();
  }
};
