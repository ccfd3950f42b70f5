import { readFileSync } from 'node:fs';
import path from 'node:path';

import type { GraphQLSchema } from 'graphql';
import { createSchema, createYoga } from 'graphql-yoga';

import type { LocalServerName } from './control/answers';
import type { LocalGraphqlHandler } from './data/types';

type Resolvers<Context> = Parameters<typeof createSchema<Context>>[0]['resolvers'];

/** Reads the app's own schema. This takes a while, so all shops share the result. */
export const readSchema = <Context>(name: LocalServerName, resolvers?: Resolvers<Context>) =>
  createSchema<Context>({
    typeDefs: readFileSync(
      path.join(__dirname, '..', 'src', 'data', name, 'schema.graphql'),
      'utf8',
    ),
    resolvers,
  });

type GraphqlServer = {
  schema: GraphQLSchema;
  /** The resolvers of the root fields, by name. */
  rootValue: object;
  contextOf: (request: Request) => object;
};

export function createGraphqlServer({
  schema,
  rootValue,
  contextOf,
}: GraphqlServer): LocalGraphqlHandler {
  const yoga = createYoga({
    schema,
    context: ({ request }) => contextOf(request),
    plugins: [
      { onExecute: ({ args }: { args: object }) => void Object.assign(args, { rootValue }) },
    ],
    graphqlEndpoint: '*',
    // Sends the real error messages, because only developers read them.
    maskedErrors: false,
    landingPage: false,
    // Turned off, because Yoga's size check fails in Jest.
    maxRequestBodySize: false,
    logging: 'warn',
  });
  return (request) => yoga.fetch(request);
}
