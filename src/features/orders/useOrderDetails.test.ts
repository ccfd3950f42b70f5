import { act, renderHook, waitFor } from '@testing-library/react-native';

import { openTestShop, storeLogin } from '../../../local/testShop';
import { answerNext } from '../../platform/fake.web';
import { record } from '../../platform/record';
import { TestProviders } from '../../state/testProviders';
import { useOrderDetails } from './useOrderDetails';

const shop = openTestShop();

beforeEach(() => storeLogin('mina@korvel.example'));

type Asked = Parameters<typeof useOrderDetails>;
const open = (isMobileOrdersReturnsV2Enabled: boolean, ...asked: Asked) => {
  answerNext('quentaBridge.getFeatureFlags', {
    isMobileOrdersReturnsV2Enabled,
    isBrazeEnabled: true,
  });
  return renderHook(() => useOrderDetails(...asked), { wrapper: TestProviders }).result;
};
type Details = ReturnType<typeof open>;
const expectAnswer = (details: Details) =>
  waitFor(() => expect(details.current?.isLoading).toBe(false));
const asked = (operation: string) => act(() => shop.requests(operation));
const viewed = () =>
  record.of('engagementPlatform.logCustomEvent').filter(([name]) => name === 'order_viewed');

test.each([
  [true, 700003, 'GetOrder', '700003'],
  [false, '700003', 'getOrderDetails', 700003],
])(
  'the flag selects the service that an order is fetched from (newer: %s)',
  async (isNewer, id, operation, orderId) => {
    const details = open(isNewer, id, null);
    await waitFor(() => expect(details.current?.orderDetails?.invoiceId).toBe('K700003'));
    await expectAnswer(details);
    expect(details.current).toMatchObject({ returnDetails: null, error: undefined });
    expect((await asked(operation)).at(-1)).toMatchObject({
      variables: { customerId: 1001, orderId },
    });
  },
);

test('the event for a return contains the items of all its parts', async () => {
  const details = open(true, null, 'RA700022');
  await waitFor(() => expect(details.current?.returnDetails?.status).toBe('refundedPartially'));
  const items = details.current.returnDetails?.details?.flatMap((part) => part.items ?? []) ?? [];
  expect(viewed().at(-1)).toMatchObject([
    'order_viewed',
    {
      order_id: 'RA700022',
      order_size: items.length,
      item_variants: items.map(({ sku }) => sku).join(),
    },
  ]);
});

test.each([
  ['is refused', { refusal: { message: 'Busy' }, times: 0 }],
  ['is unknown', { data: { getReturn: null } }],
  [
    'has no parts',
    {
      data: {
        getReturn: {
          authorizationNumber: 'RA1',
          ...{ customerId: 1001, creationDate: '', status: 'created', currency: 'CAD' },
          details: [],
        },
      },
    },
  ],
])('a return that %s gives an error', async (_, answer) => {
  await shop.answerNext({ operation: 'GetReturn', ...answer });
  const details = open(true, null, 'RA1');
  await waitFor(() => expect(details.current?.error).toBeDefined());
  expect(details.current.isLoading).toBe(false);
});
