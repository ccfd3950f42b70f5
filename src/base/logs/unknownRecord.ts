export type UnknownRecord = Record<string, unknown>;

export function isRecord(value: unknown): value is UnknownRecord {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** The fields of a value from outside the app. Empty if the value is no object. */
export function toRecord(value: unknown): UnknownRecord {
  return isRecord(value) ? value : {};
}

export function toArray(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : [];
}

/**
 * Parses JSON, such as a web page's message. If the text is missing, broken or not an object, returns an
 * empty object.
 */
export function parseRecord(text: string | null): UnknownRecord {
  if (!text) return {};
  try {
    return toRecord(JSON.parse(text));
  } catch {
    return {};
  }
}

export function getNestedField(value: unknown, ...path: readonly string[]): unknown {
  return path.reduce((found, name) => toRecord(found)[name], value);
}
