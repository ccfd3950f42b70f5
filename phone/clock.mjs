// The phone's time, and the timers that stop while the app is in the background.
const { setTimeout, clearTimeout, performance, Date } = globalThis;

/** The milliseconds that the phone was awake, as from Android's `System.nanoTime()`. */
export const readTimeAwake = performance.now.bind(performance);

/** Waits in real time, even while the app's timers stand still. */
export const wait = (time) => new Promise((done) => setTimeout(done, time));

/**
 * Replaces this process's timers and clocks. Both systems stop an app's timers in the background, and run the
 * overdue ones together after the return: `JavaTimerManager.kt` and `RCTTiming.mm` of React Native.
 */
export function createClock() {
  /** The milliseconds that the phone has skipped. */
  let skipped = 0;
  let isStopped = false;
  let lastId = 0;
  const timers = new Map();
  const readDate = Date.now;
  Date.now = () => readDate() + skipped;
  performance.now = () => readTimeAwake() + skipped;

  function start(timer) {
    if (!isStopped) timer.running = setTimeout(timer.end, timer.due - performance.now());
  }
  const create =
    (isRepeated) =>
    (task, time, ...values) => {
      const id = (lastId += 1);
      const plan = () => performance.now() + (Number(time) || 0);
      const timer = { due: plan() };
      timer.end = () => {
        if (isRepeated) {
          timer.due = plan();
          start(timer);
        } else {
          timers.delete(id);
        }
        task(...values);
      };
      timers.set(id, timer);
      start(timer);
      return id;
    };
  function clear(id) {
    clearTimeout(timers.get(id)?.running);
    timers.delete(id);
  }
  Object.assign(globalThis, {
    setTimeout: create(false),
    clearTimeout: clear,
    setInterval: create(true),
    clearInterval: clear,
  });

  return {
    stop() {
      isStopped = true;
      for (const { running } of timers.values()) clearTimeout(running);
    },
    /** Lets time pass at once, while the timers stand still. */
    skip: (time) => void (skipped += time),
    start() {
      isStopped = false;
      [...timers.values()].sort((one, other) => one.due - other.due).forEach(start);
    },
  };
}
