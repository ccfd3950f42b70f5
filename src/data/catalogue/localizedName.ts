/** Falls back to the English name. */
export const localizedName = (
  language: string,
  names: Readonly<Record<string, string>> | null | undefined,
): string => names?.[language] || names?.en || '';
