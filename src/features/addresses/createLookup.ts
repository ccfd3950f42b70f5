type Named = { code?: string | null; name?: string | null };

/**
 * Finds names by codes and codes by names, ignoring case. If a code or name occurs twice, the last one
 * counts.
 */
export const createLookup = (entries: readonly Named[]) => {
  const names = new Map<string, string>();
  const codes = new Map<string, string>();
  for (const { code, name } of entries) {
    if (code && name) {
      names.set(code.toLowerCase(), name);
      codes.set(name.toLowerCase(), code);
    }
  }
  return {
    nameOf: (code: string | null | undefined) => names.get(code?.toLowerCase() ?? ''),
    codeOf: (name: string | null | undefined) => codes.get(name?.toLowerCase() ?? ''),
  };
};
