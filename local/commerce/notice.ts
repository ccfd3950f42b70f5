/** A notice as bags and draft orders carry it. */
export const toNotice = (message: string | null | undefined) =>
  message ? { message, link: null } : null;
