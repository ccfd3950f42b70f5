/** Test pages open only in browsers. A phone's bundle contains none. */
export const openTestPage = (_address: string, _rootTag: HTMLElement | null): boolean => false;
