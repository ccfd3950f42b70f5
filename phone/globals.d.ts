// Globals of phones that the types of the language and of React Native lack or declare too narrowly.

declare const performance: { now(): number };
declare function atob(text: string): string;
declare function queueMicrotask(task: () => void): void;
declare function setTimeout(task: (value: unknown) => void, time?: number): number;

// TypeScript's own declaration would also add parts of `Intl` that phones lack.
interface String {
  matchAll(found: RegExp): IterableIterator<RegExpExecArray>;
}
