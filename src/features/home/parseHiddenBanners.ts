/** Earlier versions of the app stored a banner at each of two dismissals. */
export const parseHiddenBanners = (dismissed: readonly string[] | null | undefined): string[] => [
  ...new Set(dismissed),
];
