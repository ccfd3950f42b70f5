// Removes from Node.js every built-in that Hermes, React Native's engine, lacks.
import { readFileSync } from 'node:fs';

/** The built-ins of Hermes, as Hermes itself has listed them. */
const builtIns = JSON.parse(readFileSync(new URL('engine.json', import.meta.url), 'utf8'));

/** Globals that stay although Hermes doesn't list them: phones add them, or this process needs them. */
const added = ['Intl', 'global', 'performance', 'setInterval', 'clearInterval'];

const getPrototype = Object.getPrototypeOf;
const hidden = {
  '%IteratorPrototype%': getPrototype(getPrototype([][Symbol.iterator]())),
  '%TypedArray%': getPrototype(Int8Array),
};
const find = (name) =>
  name
    .split('.')
    .reduce(
      (holder, part) => (holder === globalThis && hidden[part]) || holder?.[part],
      globalThis,
    );

const nameOf = (key) => (typeof key === 'symbol' ? key.description.replace('Symbol.', '@@') : key);

// These members always stay. Without the last two, V8 records no stack traces.
const usual =
  /^(constructor|prototype|length|name|caller|arguments|stackTraceLimit|prepareStackTrace)$/;

/** The dates that Hermes can parse: ISO dates, and the output of `toString` and `toUTCString`. */
const readable =
  /^([+-]?\d{4,6}(-[-\d]*([ T][\d:.+-]*Z?)?)?$|[A-Z][a-z]{2,}(,? )\d{1,2} [A-Z][a-z]{2} \d{4}|[A-Z][a-z]{2} [A-Z][a-z]{2} \d)/;

function reduceDates() {
  const { parse } = Date;
  Date.parse = (text) => (readable.test(text) ? parse(text) : NaN);
  globalThis.Date = new Proxy(Date, {
    construct(target, values, caller) {
      const [first = Date.now()] = values;
      const parts =
        values.length > 1 ? values : [typeof first === 'string' ? Date.parse(first) : first];
      return Reflect.construct(target, parts, caller);
    },
  });
}

export function reduceEngine() {
  for (const [name, members] of Object.entries(builtIns)) {
    const holder = find(name);
    const known = new Set(members.split(' '));
    if (holder === globalThis) added.forEach((member) => known.add(member));
    const isUnknown = (key) => !known.has(nameOf(key)) && !usual.test(nameOf(key));
    for (const key of Reflect.ownKeys(holder ?? {}).filter(isUnknown)) {
      Reflect.deleteProperty(holder, key);
    }
  }
  reduceDates();
}
