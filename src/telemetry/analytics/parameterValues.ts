import type { Maybe } from './defineEvent';

export enum SuccessState {
  FAIL = 0,
  SUCCESS = 1,
}

/**
 * Both functions tell whether an event has all of its values. `areNumbers` accepts null, and `areTexts`
 * accepts 0.
 */
export const areNumbers = (...values: unknown[]) =>
  values.every((value) => value !== undefined && !Number.isNaN(Number(value)));
export const areTexts = (...values: unknown[]) =>
  values.every((value) => value !== undefined && value !== null && value !== '');

export const orNull = <T>(value: Maybe<T>): T | null => value || null;
export const oneOrZero = (value: unknown): 1 | 0 => (value ? 1 : 0);

export function numberToString(value: unknown): string | null {
  return value === undefined || value === null ? null : String(value) || null;
}

/**
 * Throws if the value is missing. `logAppEvent` then drops the event, because it makes no sense without the
 * value.
 */
export function requiredText(value: unknown): string {
  if (value === undefined || value === null)
    throw new TypeError('An event lacks one of its values');
  return String(value);
}

export const noEntranceOrExit = { entrance: 0, exit: 0 } as const;
