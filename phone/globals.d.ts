// Globals of phones that neither the language's types nor React Native's types declare.

declare const performance: { now(): number };
declare function atob(text: string): string;
declare function queueMicrotask(task: () => void): void;
declare function setTimeout(task: (value: unknown) => void, time?: number): number;

// TypeScript's own declaration would also add all of `Intl`, and phones lack most of it.
interface String {
  matchAll(found: RegExp): IterableIterator<RegExpExecArray>;
}
