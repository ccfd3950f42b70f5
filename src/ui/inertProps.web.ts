/** `inert` keeps the keyboard focus out of the view, too. */
export const inertProps = (isCovered: boolean) => ({ inert: isCovered });
