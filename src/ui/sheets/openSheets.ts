/** What closes each sheet that is open now. */
export const openSheets = new Set<() => void>();
