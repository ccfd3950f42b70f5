import { readFileSync } from 'node:fs';
import path from 'node:path';

import type { GraphQLSchema } from 'graphql';
import { createSchema, createYoga } from 'graphql-yoga';

import type { LocalServerName } from './control/answers';
import type { LocalGraphqlHandler } from './data/types';

type Resolvers<Context> = Parameters<typeof createSchema<Context>>[0]['resolvers'];

/** The app's own schema. Reading it takes a while, and shops open often, so they share it. */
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
  /** Answers the root fields, each by its name. */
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
    // Mistakes in a request and in this server are for the developer who reads them.
    maskedErrors: false,
    landingPage: false,
    // Its check fails where tests run, and nobody sends this machine anything large.
    maxRequestBodySize: false,
    logging: 'warn',
  });
  return (request) => yoga.fetch(request);
}
