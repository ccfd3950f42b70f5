import type { Session } from './session';

/** Resolvers of the root fields, by name. With `never`, each can have its own type of arguments. */
type Fields = Record<string, (args: never, session: Session) => unknown>;
export type CommerceResolvers = { Query?: Fields; Mutation?: Fields };
