// Globals of phones whose types are missing or too narrow.

declare const performance: { now(): number };
declare function atob(text: string): string;
declare function queueMicrotask(task: () => void): void;
declare function setTimeout(task: (value: unknown) => void, time?: number): number;

// TypeScript's own declaration would also add parts of `Intl` that phones lack.
interface String {
  matchAll(found: RegExp): IterableIterator<RegExpExecArray>;
}
