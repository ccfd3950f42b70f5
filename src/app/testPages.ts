/** Phones have no URLs, and their bundle contains no test pages. */
export const openTestPage = (_address: string, _rootTag: HTMLElement | null): boolean => false;
