import { createGraphqlServer } from '../createGraphqlServer';
import type { LocalGraphqlHandler } from '../data/types';
import { createAccountFields } from './accountFields';
import { createAddressForms } from './addressForms';
import { createCartFields } from './cartFields';
import { createCheckoutFields } from './checkoutFields';
import type { CommerceState } from './commerceState';
import type { Fields } from './fields';
import { createLoyaltyFields } from './loyaltyFields';
import { createOrderFields } from './orderFields';
import { createPaymentFields } from './paymentFields';
import { createProductFields } from './productFields';
import { liftDetails } from './refusal';
import { createReturnFields } from './returnFields';
import { openSession } from './session';
import type { Session } from './session';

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

const toResolvers = (fields: Fields) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, answer]) => [
      name,
      // GraphQL has checked the arguments against the schema that the fields are written for.
      (_: unknown, args: unknown, session: Session) => answer(args as never, session),
    ]),
  );

/** The commerce API: the app's own schema over the shop's products and everything that customers do. */
export function createCommerceHandler(state: CommerceState): LocalGraphqlHandler {
  const fields = rooms.map((create) => create(state));
  const answer = createGraphqlServer(
    'commerce',
    {
      Query: toResolvers(Object.assign({}, ...fields.map(({ Query }) => Query))),
      Mutation: toResolvers(Object.assign({}, ...fields.map(({ Mutation }) => Mutation))),
    },
    (request) => openSession(state, request.headers.get('token')),
  );

  return async (request) => {
    const response = await answer(request);
    const content = await response.json();
    const errors = content.errors?.map(liftDetails);
    return Response.json(errors ? { ...content, errors } : content, {
      status: response.status,
      // By its type the app knows that a refused request still says why.
      headers: { 'content-type': response.headers.get('content-type') ?? 'application/json' },
    });
  };
}
