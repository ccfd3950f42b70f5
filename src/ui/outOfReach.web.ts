/** Keyboards don't get there, either. */
export const outOfReach = (isCovered: boolean) => ({ inert: isCovered });
