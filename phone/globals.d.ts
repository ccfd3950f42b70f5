// What a phone's script finds beside the language, and React Native's types leave out.

declare const performance: { now(): number };
declare function atob(text: string): string;
declare function queueMicrotask(task: () => void): void;
declare function setTimeout(task: (value: unknown) => void, time?: number): number;

// The compiler's list with this function brings all of `Intl`, of which phones have little.
interface String {
  matchAll(found: RegExp): IterableIterator<RegExpExecArray>;
}
