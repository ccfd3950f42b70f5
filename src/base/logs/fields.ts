export type Fields = Record<string, unknown>;

export function isFields(value: unknown): value is Fields {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** The fields of something that came from outside; none when it is no record. */
export function toFields(value: unknown): Fields {
  return isFields(value) ? value : {};
}

export function toList(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : [];
}

/** Stored JSON text as fields: a missing or broken text counts as an empty record. */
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
