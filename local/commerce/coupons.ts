/** Discount codes, with the percentage that each takes off items at full price. */
const coupons: Record<string, number> = { WELCOME10: 10, ATELIER20: 20 };

/** 0 for a code that doesn't exist. */
export const percentOff = (code: string | undefined) => coupons[code?.toUpperCase() ?? ''] ?? 0;
