/** For drawings with a size of their own: a smaller box around them must not squeeze them. */
export const noShrink = { flexShrink: 0 } as const;
