import type { Session } from './session';

/** Resolvers of the root fields, by name. `never` lets each resolver declare its own arguments. */
type Fields = Record<string, (args: never, session: Session) => unknown>;
export type CommerceResolvers = { Query?: Fields; Mutation?: Fields };
