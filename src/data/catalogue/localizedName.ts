/** A name in the customer's language, or the English one where the catalogue lacks it. */
export const localizedName = (
  language: string,
  names: Readonly<Record<string, string>> | null | undefined,
): string => names?.[language] || names?.en || '';
