import { EErrorPath } from './errorTypes';
import { formatError } from './formatError';
import { mapErrorTypeToMessage } from './mapErrorTypeToMessage';
import {
  AppSyncErrorWithTypeAndInfo,
  GraphQLErrorWithTypeAndInfo,
  serverErrorsOf,
} from './serverErrors';

const t = (key: string, { value, lng }: { value?: string; lng?: string } = {}) =>
  [lng, key, value].filter((part) => part !== undefined).join(' ');

test.each([
  [{ errorType: 'NotFound', path: EErrorPath.CART }, 'error.cartNotFound'],
  [{ errorType: 'NotFound', path: EErrorPath.LOGIN }, 'error.emailPasswordNotFound'],
  [{ errorType: 'NotFound', path: EErrorPath.WISHLIST }, 'error.accountNotFound'],
  [{ errorType: 'NOTFOUND' }, 'error.internalError'],
  [{ errorType: 'BadRequest', path: EErrorPath.LOGIN }, 'error.cannotRegisterGuestAccount'],
  [{ errorType: 'BadRequest' }, 'error.internalError'],
  [{ errorType: 'constructor' }, 'error.internalError'],
  [{}, 'error.internalError'],
  [{ errorType: 'OrderDeclined', message: 'E1' }, 'error.stripe3DSFailure'],
  [{ errorType: 'pleaseValidateZipCode', message: 'E12' }, 'error.pleaseValidateZipCode E12'],
  [{ errorType: 'pleaseValidateZipCode' }, 'error.pleaseValidateZipCode '],
  [{ errorType: 'PaymentMethodUnavailable', language: 'en' }, 'en error.paymentMethodUnavailable'],
])('the failure %p reads %p', (failure, message) => {
  expect(mapErrorTypeToMessage({ t, ...failure })).toBe(message);
});

const nested = {
  type: 'shape',
  ref: { message: 'not this' },
  city: { message: 'city is missing' },
  street: { message: 'street is missing' },
};

test.each([
  [[{ message: 'use an AMEX card' }], 'Use an amex card'],
  [[{ message: 'use an AMEX card' }, true, false], 'use an AMEX card'],
  [[nested], 'City is missing'],
  [[nested, false], undefined],
  [[{ ...nested, message: 'address is wrong' }], 'Address is wrong'],
  [[undefined], undefined],
] as const)('the field error %j reads %p', ([error, ...flags], text) => {
  expect(formatError(error, ...flags)).toBe(text);
});

test("an error that the app creates has the same form as a server's error", () => {
  const details = { errorType: 'OrderDeclined', errorMessage: 'no answer', remoteStatusCode: 502 };
  const graphQLErrors = [new GraphQLErrorWithTypeAndInfo('declined', details)];
  const failure = new AppSyncErrorWithTypeAndInfo({ graphQLErrors });
  expect(serverErrorsOf(failure)).toMatchObject([{ message: 'declined', ...details }]);
  expect(failure).toBeInstanceOf(AppSyncErrorWithTypeAndInfo);
  expect(failure.graphQLErrors).toBe(graphQLErrors);
  expect(serverErrorsOf(new Error('Network request failed'))).toEqual([]);
});
