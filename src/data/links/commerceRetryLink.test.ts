import { createNetworkError } from '../errors/networkError';
import { retryIf } from './commerceRetryLink';

const lost = createNetworkError('gone');
const listed = ['GetCart', 'addItemsToCart'];

test.each([
  ['a listed question', { operationName: 'GetCart', operationType: 'query' }, lost, true],
  ['another question', { operationName: 'GetWishList', operationType: 'query' }, lost, false],
  ['a refused one', { operationName: 'GetCart', operationType: 'query' }, new Error('No'), false],
  ['a change', { operationName: 'addItemsToCart', operationType: 'mutation' }, lost, false],
])('%s is repeated by itself, or not', (_, operation, failure, isRepeated) => {
  expect(retryIf(failure, operation, listed)).toBe(isRepeated);
});
