/** The current time. Rules that depend on the time read it here, so that testers can change it. */
export const clock = { now: (): number => Date.now() };
