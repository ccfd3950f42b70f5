import { createSessionToken } from '../../../local/commerce/sessionToken';
import { listSellableSkus } from '../../../local/data/sellableSkus';
import { openTestShop } from '../../../local/testShop';
import { getClients } from '../../data/clients/getClients';
import { DeleteAddressDocument, UpdateAddressDocument } from '../../data/commerce/generated';
import { startTestCheckout } from './testCheckout';

/** Vera has one address. */
const vera = { customerId: 1004, email: 'vera@korvel.example' };
/** Mina has three: in Canada (her default address), the United States and France. */
const mina = { customerId: 1001, email: 'mina@korvel.example' };

const [coat = ''] = listSellableSkus();

const shop = openTestShop();
let close = () => {};

afterEach(() => close());

type Change = 'deleted' | 'corrected' | 'spoilt';
type Where = 'here' | 'elsewhere' | 'unanswered' | 'unknown here';

async function start(customer: typeof vera) {
  const { customerId, email } = customer;
  const { token } = createSessionToken(customerId, email, Date.now());
  const started = await startTestCheckout({ token, ...customer });
  close = started.close;
  const { addresses } = await shop.customer(email);

  return {
    ...started,
    addresses,
    orders: async () => (await shop.customer(email)).orders,

    /**
     * Changes an address on this or another device. "unanswered": on this device, but the answer is lost.
     * "unknown here": this device doesn't reload the address book.
     */
    async change(addressId: number, what: Change, where: Where) {
      const client = getClients().appSyncClient;
      const address = addresses.find(({ id }) => id === addressId);
      if (!client || !address) throw new Error('There is nothing to change');
      const { id: _id, isValidAddress: _isValid, ...fields } = address;
      const addressParam = {
        ...fields,
        ...(what === 'corrected' ? { address1: '1 Corrected Street' } : { city: '' }),
      };
      const fetchPolicy = where === 'here' ? 'network-only' : 'no-cache';
      if (where === 'unanswered') {
        const operation = what === 'deleted' ? 'deleteAddress' : 'updateAddress';
        await shop.answerNext({ operation, done: true, noAnswer: true });
      }
      const variables = { customerId, addressId };
      const changed =
        what === 'deleted'
          ? client.mutate({ mutation: DeleteAddressDocument, variables, fetchPolicy })
          : client.mutate({
              mutation: UpdateAddressDocument,
              variables: { ...variables, addressParam },
              fetchPolicy,
            });
      await changed.catch(() => {});
      if (where !== 'unknown here') started.checkout().refetchAddresses();
    },
  };
}

test('the app doesn’t order to an address that was deleted on another device', async () => {
  const { open, enterCard, pay, checkout, waitFor, addresses, change, orders, expectMessages } =
    await start(vera);
  await open(coat);
  await enterCard();
  await change(addresses[0]?.id ?? 0, 'deleted', 'unknown here');
  expect(checkout().shippingAddress).toBeDefined();
  await pay();
  expect(await orders()).toEqual([]);
  await expectMessages(['Something went wrong. Try again.']);
  await waitFor(() =>
    expect(checkout()).toMatchObject({ shippingAddress: undefined, orderLoading: false }),
  );
});

test('the app doesn’t order to an address that is deleted after the press on the pay button', async () => {
  const { open, enterCard, pay, checkout, waitFor, addresses, change, orders } = await start(vera);
  await open(coat);
  await enterCard();
  await shop.answerNext({ operation: 'UpdateOrder', held: 'answer' });
  checkout().getOrder();
  const paid = pay();
  await change(addresses[0]?.id ?? 0, 'deleted', 'elsewhere');
  await waitFor(() => expect(checkout().defaultAddress).toBeUndefined());
  await shop.release();
  await paid;
  expect(await orders()).toEqual([]);
  await waitFor(() =>
    expect(checkout()).toMatchObject({ shippingAddress: undefined, orderLoading: false }),
  );
});

const places = ['here', 'elsewhere', 'unanswered'] as const;

describe.each(places)('an address that is changed (%s)', (where) => {
  test.each<[string, typeof vera, Change, string | undefined, string | undefined]>([
    ['the only one', vera, 'deleted', undefined, undefined],
    ['the only one', vera, 'spoilt', undefined, undefined],
    ['the only one', vera, 'corrected', undefined, '1 Corrected Street'],
    ['the default one', mina, 'deleted', undefined, undefined],
    ['the default one', mina, 'corrected', undefined, '1 Corrected Street'],
    ['a chosen one', mina, 'deleted', 'FR', '410 Rue des Tisserands'],
    ['a chosen one', mina, 'spoilt', 'US', '410 Rue des Tisserands'],
    ['a chosen one', mina, 'corrected', 'US', '1 Corrected Street'],
  ])('%s of %j is %s', async (_, customer, what, chosen, expected) => {
    const { open, enterCard, pay, checkout, waitFor, addresses, change, orders } =
      await start(customer);
    await open(coat);
    const settled = () =>
      waitFor(() =>
        expect(checkout()).toMatchObject({ orderLoading: false, loadingPaymentMethods: false }),
      );
    const address = addresses.find(({ countryCode, defaultShipping }) =>
      chosen ? countryCode === chosen : defaultShipping,
    );
    if (!address) throw new Error('There is no such address');
    if (chosen) checkout().setShippingAddress(address);
    await settled();
    await enterCard();

    await change(address.id, what, where);
    await waitFor(() => expect(checkout().shippingAddress?.address1).toBe(expected));
    await settled();
    if (!checkout().token) await enterCard();
    await pay();
    const made = await orders();
    expect(made).toHaveLength(expected ? 1 : 0);
    if (expected) {
      expect(made[0]).toMatchObject({
        shippingAddress: { address: expected },
        billingAddress: { address: expected },
      });
    }
  });
});
