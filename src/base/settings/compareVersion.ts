const toNumbers = (version: string) =>
  version
    .replace(/^v/, '')
    .replaceAll('-rc', '.')
    .split('.')
    .map((piece) => parseInt(piece, 10));

/** Whether the text begins with a number. Otherwise there is nothing to compare. */
export const isVersion = (text: string) => !Number.isNaN(toNumbers(text)[0] ?? NaN);

/** 1 if the first version is newer, -1 if the second is. Parts that aren't numbers are ignored. */
export function compareVersion(first: string, second: string): 1 | 0 | -1 {
  const ours = toNumbers(first);
  const theirs = toNumbers(second);
  for (let position = 0; position < Math.max(ours.length, theirs.length); position++) {
    const our = ours[position] ?? 0;
    const their = theirs[position] ?? 0;
    if (our > their) return 1;
    if (our < their) return -1;
  }
  return 0;
}
