export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export type MemberChecks<Members> = { [Name in keyof Members]-?: (value: unknown) => boolean };

/** Throws if a member is unknown or has a wrong value. Otherwise, a mistyped switch would do nothing. */
export function checkMembers<Members extends object>(
  name: string,
  value: unknown,
  checks: MemberChecks<Members>,
): Members {
  if (!isRecord(value)) throw new Error(`${name} are a record`);
  for (const [member, content] of Object.entries(value)) {
    if (!Object.hasOwn(checks, member)) {
      throw new Error(`${name} have no "${member}"; they have ${Object.keys(checks).join(', ')}`);
    }
    if (!checks[member as keyof Members](content)) {
      throw new Error(`"${member}" can't be ${JSON.stringify(content)}`);
    }
  }
  return value as Members;
}
