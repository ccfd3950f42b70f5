/** Codes that a customer can type, with the percentage that they take off full prices. */
const coupons: Record<string, number> = { WELCOME10: 10, ATELIER20: 20 };

/** 0 for a code that doesn't exist. */
export const percentOff = (code: string | undefined) => coupons[code?.toUpperCase() ?? ''] ?? 0;
