import { createNetworkError } from '../errors/networkError';
import { retryIf } from './commerceRetryLink';

const lost = createNetworkError('gone');
const listed = ['GetCart', 'addItemsToCart'];

test.each([
  ['a listed query', { operationName: 'GetCart', operationType: 'query' }, lost, true],
  ['another query', { operationName: 'GetWishList', operationType: 'query' }, lost, false],
  ['a refused query', { operationName: 'GetCart', operationType: 'query' }, new Error('No'), false],
  ['a mutation', { operationName: 'addItemsToCart', operationType: 'mutation' }, lost, false],
])('whether the app retries %s', (_, operation, failure, isRepeated) => {
  expect(retryIf(failure, operation, listed)).toBe(isRepeated);
});
