import type { Session } from './session';

/** Root fields by name. Each takes its own arguments. */
type Fields = Record<string, (args: never, session: Session) => unknown>;
export type CommerceResolvers = { Query?: Fields; Mutation?: Fields };
