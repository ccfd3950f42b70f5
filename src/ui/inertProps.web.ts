/** Keyboards don't get there, either. */
export const inertProps = (isCovered: boolean) => ({ inert: isCovered });
