export type Fields = Record<string, unknown>;

export function isFields(value: unknown): value is Fields {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** The fields of a value from outside the app. Empty if the value is no object. */
export function toFields(value: unknown): Fields {
  return isFields(value) ? value : {};
}

export function toList(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : [];
}

/** Parses stored JSON. A missing or broken text gives an empty object. */
export function parseFields(text: string | null): Fields {
  if (!text) return {};
  try {
    return toFields(JSON.parse(text));
  } catch {
    return {};
  }
}

export function fieldAt(value: unknown, ...path: readonly string[]): unknown {
  return path.reduce((found, name) => toFields(found)[name], value);
}
