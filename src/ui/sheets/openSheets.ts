/** For each open sheet, the function that closes it. */
export const openSheets = new Set<() => void>();
