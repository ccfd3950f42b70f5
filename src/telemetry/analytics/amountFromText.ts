/**
 * The number in a formatted amount such as "$1,234.56" or "1 234,56 $"; NaN if there is none. Countries use
 * different separators. If exactly two digits follow the last separator, it is the decimal point.
 */
export function amountFromText(text: string | null | undefined): number {
  const written = /[+-]?\d+(?:[.,\s'’]\d+)*/.exec(text ?? '')?.[0];
  if (written === undefined) return NaN;
  const [, whole = written, cents = '0'] = /^(.*)[.,](\d{2})$/.exec(written) ?? [];
  return Number(`${whole.replace(/[.,\s'’]/g, '')}.${cents}`);
}
