/** A notice in the form that carts and draft orders have. */
export const toNotice = (message: string | null | undefined) =>
  message ? { message, link: null } : null;
