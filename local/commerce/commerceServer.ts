import { createGraphqlServer, readSchema } from '../createGraphqlServer';
import type { LocalGraphqlHandler } from '../data/types';
import { createAccountResolvers } from './accountResolvers';
import { createAddressForms } from './addressForms';
import { createCartResolvers } from './cartResolvers';
import { createCheckoutResolvers } from './checkoutResolvers';
import type { CommerceState } from './commerceState';
import { createLoyaltyResolvers } from './loyaltyResolvers';
import { createOrderResolvers } from './orderResolvers';
import { createPaymentResolvers } from './paymentResolvers';
import { createProductResolvers } from './productResolvers';
import { flattenErrorExtensions } from './refusal';
import { createReturnResolvers } from './returnResolvers';
import { openSession } from './session';

const resolverFactories = [
  createAccountResolvers,
  createAddressForms,
  createCartResolvers,
  createCheckoutResolvers,
  createLoyaltyResolvers,
  createOrderResolvers,
  createPaymentResolvers,
  createProductResolvers,
  createReturnResolvers,
];

const schema = readSchema('commerce');

/** The commerce API: answers the app's queries and mutations, and stores what customers change. */
export function createCommerceHandler(state: CommerceState): LocalGraphqlHandler {
  const resolvers = resolverFactories.map((create) => create(state));
  const answer = createGraphqlServer({
    schema,
    rootValue: Object.assign({}, ...resolvers.flatMap(({ Query, Mutation }) => [Query, Mutation])),
    contextOf: (request) => openSession(state, request.headers.get('token')),
  });

  return async (request) => {
    const response = await answer(request);
    const content = await response.json();
    const errors = content.errors?.map(flattenErrorExtensions);
    return Response.json(errors ? { ...content, errors } : content, {
      status: response.status,
      // Keeps the content type, because Apollo needs it to read the errors of a failed response.
      headers: { 'content-type': response.headers.get('content-type') ?? 'application/json' },
    });
  };
}
