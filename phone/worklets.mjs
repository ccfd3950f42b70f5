// The second JavaScript runtime of a phone, for animations and gestures on the UI thread. It gets copies of
// values, and can call only worklets.
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';

const { performance } = globalThis;
const now = () => performance.now();
const resources = 'node_modules/react-native-worklets/Common/cpp/worklets/Resources';
const uiRuntimeId = 2;

/**
 * Starts the second runtime, and adds the native functions of the worklets library to the first one. Returns
 * a function that sends a view's event to the second runtime.
 */
export function startWorklets() {
  const context = vm.createContext();
  const ui = vm.runInContext('globalThis', context);
  /** For each reference, a function that returns the referenced value in a given runtime. */
  const values = new WeakMap();
  const read = (reference, to) => reference && values.get(reference)(to);

  function refer(at, value) {
    const reference = new at.Object();
    reference.__serializableRef = true;
    values.set(reference, value);
    return reference;
  }

  const copierAt = (at) => (value) => {
    if (Object(value) !== value) return refer(at, () => value);
    if (typeof value === 'function') {
      const remote = (to) => (to === at ? value : refer(to, remote));
      return refer(at, remote);
    }
    const parts = Object.entries(value).map(([key, part]) => [key, part && values.get(part)]);
    return refer(at, (to) => {
      const whole = Array.isArray(value) ? new to.Array() : new to.Object();
      for (const [key, part] of parts) whole[key] = part?.(to);
      return value.__workletHash || value.__init ? to.__valueUnpacker(whole) : whole;
    });
  };

  const run = (...call) => read(read(call.at(-1), ui)(), globalThis);
  const schedule = (...call) => setTimeout(() => read(call.at(-1), ui)(), 0);

  const createProxy = (at) => {
    const copy = copierAt(at);
    const known = {
      createSerializableNull: () => copy(null),
      createShareable(_host, initial, _isSync, decorateHost, decorateGuest) {
        let host;
        const value = (to) =>
          to === ui
            ? (host ??= ui.__shareableHostUnpacker(read(initial, ui), read(decorateHost, ui)))
            : to.__shareableGuestUnpacker(uiRuntimeId, refer(to, value), read(decorateGuest, to));
        return refer(at, value);
      },
      runOnUISync: run,
      runOnRuntimeSyncWithId: run,
      scheduleOnUI: schedule,
      scheduleOnRuntimeWithId: schedule,
    };
    const other = (name) => (name.startsWith('createSerializable') ? copy : () => {});
    return new Proxy(known, { get: (_, name) => known[name] ?? other(name) });
  };

  const kinds = ['', 'HostObject', 'String', 'Number', 'Boolean', 'BigInt', 'Undefined', 'Array'];
  for (const kind of kinds) ui[`_createSerializable${kind}`] = copierAt(ui);
  Object.assign(ui, {
    global: ui,
    __RUNTIME_KIND: uiRuntimeId,
    __DEV__: false,
    __workletsModuleProxy: createProxy(ui),
    performance: { now },
    requestAnimationFrame: (callback) => setTimeout(() => callback(now()), 16),
    _createSerializableNull: () => copierAt(ui)(null),
    _scheduleRemoteFunctionOnJS: (remote, sent) =>
      setTimeout(() => read(remote, globalThis)(...(read(sent, globalThis) ?? [])), 0),
    _getAnimationTimestamp: now,
    _measure: () => ({ x: 0, y: 0, pageX: 0, pageY: 0, width: 390, height: 200 }),
    _updateProps() {},
    _dispatchCommand() {},
    _setGestureState() {},
    _notifyAboutProgress() {},
    _notifyAboutEnd() {},
  });
  const handlers = [];
  const reanimated = {
    registerEventHandler: (...handler) => handlers.push(handler),
    unregisterEventHandler: (id) => void delete handlers[id - 1],
  };
  Object.assign(globalThis, {
    __RUNTIME_KIND: 1,
    __workletsModuleProxy: createProxy(globalThis),
    __reanimatedModuleProxy: new Proxy(reanimated, {
      get: (_, name) => reanimated[name] ?? (() => {}),
    }),
  });

  // The library's native code contains these scripts as texts. The first runtime needs only one of them,
  // because the bundle contains the others.
  for (const file of readdirSync(resources).filter((name) => name.endsWith('.cpp'))) {
    const text = readFileSync(path.join(resources, file), 'utf8');
    const pieces = [...text.matchAll(/R"DELIMITER__\(([^]*?)\)DELIMITER__"/g)];
    const code = pieces.map(([, piece]) => piece).join('');
    vm.runInContext(code, context);
    if (file === 'ValueUnpacker.cpp') vm.runInThisContext(code);
  }

  return (sender, type, event) => {
    const eventName = type.replace(/^top/, 'on');
    handlers.forEach(([worklet, name, tag]) => {
      if (tag === sender && name === eventName) read(worklet, ui)(now(), { ...event, eventName });
    });
  };
}
