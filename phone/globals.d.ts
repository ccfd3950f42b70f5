// Globals of a phone's script that are part neither of the language nor of React Native's types.

declare const performance: { now(): number };
declare function atob(text: string): string;
declare function queueMicrotask(task: () => void): void;
declare function setTimeout(task: (value: unknown) => void, time?: number): number;

// Declared here, because TypeScript's own library for this function includes all of `Intl`, and phones lack
// most of it.
interface String {
  matchAll(found: RegExp): IterableIterator<RegExpExecArray>;
}
