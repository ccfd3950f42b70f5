import { createGraphqlServer, readSchema } from '../createGraphqlServer';
import type { LocalGraphqlHandler } from '../data/types';
import { createAccountFields } from './accountFields';
import { createAddressForms } from './addressForms';
import { createCartFields } from './cartFields';
import { createCheckoutFields } from './checkoutFields';
import type { CommerceState } from './commerceState';
import { createLoyaltyFields } from './loyaltyFields';
import { createOrderFields } from './orderFields';
import { createPaymentFields } from './paymentFields';
import { createProductFields } from './productFields';
import { liftDetails } from './refusal';
import { createReturnFields } from './returnFields';
import { openSession } from './session';

const rooms = [
  createAccountFields,
  createAddressForms,
  createCartFields,
  createCheckoutFields,
  createLoyaltyFields,
  createOrderFields,
  createPaymentFields,
  createProductFields,
  createReturnFields,
];

const schema = readSchema('commerce');

/** The commerce API: the app's own schema over the shop's products and everything that customers do. */
export function createCommerceHandler(state: CommerceState): LocalGraphqlHandler {
  const fields = rooms.map((create) => create(state));
  const answer = createGraphqlServer({
    schema,
    rootValue: Object.assign({}, ...fields.flatMap(({ Query, Mutation }) => [Query, Mutation])),
    contextOf: (request) => openSession(state, request.headers.get('token')),
  });

  return async (request) => {
    const response = await answer(request);
    const content = await response.json();
    const errors = content.errors?.map(liftDetails);
    return Response.json(errors ? { ...content, errors } : content, {
      status: response.status,
      // Only in an answer of this type does the app look for the reason of a refusal.
      headers: { 'content-type': response.headers.get('content-type') ?? 'application/json' },
    });
  };
}
