/** For icons with a size of their own: a smaller parent must not squeeze them. */
export const noShrink = { flexShrink: 0 } as const;
