import { renderHook, waitFor } from '@testing-library/react-native/pure';

import { createSessionToken } from '../../../local/commerce/sessionToken';
import { openTestShop } from '../../../local/testShop';
import { settings } from '../../config/settings';
import { useCustomer } from '../../state/customer';
import { useNotification } from '../../state/notifications';
import { ELocalStorageKey } from '../../state/storageKeys';
import { persistStoredKey } from '../../state/storedState';
import { TestHolders } from '../../state/testHolders';
import { useCreateAddress, useDeleteAddressV2, useUpdateAddressV2 } from './addressChanges';
import { useGetAddresses, type Address } from './savedAddresses';

// Answers arrive when the shop sends them, not when a test says so.
Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', false);

let shop: Awaited<ReturnType<typeof openTestShop>>;

beforeAll(async () => {
  shop = await openTestShop();
  settings.appSyncApiUrl = shop.commerceUrl;
});
afterAll(() => shop.close());

const home = {
  ...{ firstName: 'Mina', lastName: 'Okafor', address1: '12 Pier Road', phone: '5145550100' },
  ...{ city: 'Montreal', countryCode: 'ca', stateCode: 'QC', postCode: 'H2Y 1C6' },
};

test('the address book follows each change, and a refused one says why', async () => {
  const { token } = createSessionToken(1001, 'mina@korvel.example', Date.now());
  await persistStoredKey(ELocalStorageKey.CUSTOMER_TOKEN, token);
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, 1001);
  await persistStoredKey(ELocalStorageKey.COUNTRY, 'ca');
  const changed: (Address | number | undefined)[] = [];
  const onSuccess = (change: Address | number | undefined) => void changed.push(change);
  const { result, unmount } = renderHook(
    () => ({
      ...{ ...useCustomer(), ...useNotification(), ...useGetAddresses() },
      ...{ ...useCreateAddress({ onSuccess }), ...useUpdateAddressV2({ onSuccess }) },
      ...useDeleteAddressV2({ onSuccess }),
    }),
    { wrapper: TestHolders },
  );
  await waitFor(() => expect(result.current?.addresses).toHaveLength(3));
  const { addAddress, updateAddress, deleteAddress, defaultAddress: before } = result.current;

  await addAddress({ ...home, defaultShipping: true });
  const [created] = changed;
  if (typeof created !== 'object') throw new Error('Nothing was created');
  await waitFor(() => expect(result.current.defaultAddress).toEqual(created));
  expect(before?.id).not.toBe(created.id);

  // For this reader alone, until the book changes.
  result.current.setDefaultAddress();
  await waitFor(() => expect(result.current.defaultAddress).toBeUndefined());
  updateAddress(created.id, { ...created, city: 'Laval' });
  await waitFor(() => expect(result.current.defaultAddress).toEqual({ ...created, city: 'Laval' }));

  // The shop has acted, and its answer is lost.
  await shop.answerNext({ operation: 'updateAddress', done: true, noAnswer: true });
  updateAddress(created.id, { ...created, city: 'Gatineau' });
  await waitFor(() => expect(result.current.defaultAddress?.city).toBe('Gatineau'));
  expect(result.current.notifications).toMatchObject({
    global: [{ message: 'No Internet connection.' }],
  });

  deleteAddress(created.id);
  await waitFor(() => expect(result.current.addresses).toHaveLength(3));
  expect(changed.at(-1)).toBe(created.id);

  await shop.answerNext({
    operation: 'createAddress',
    refusal: { message: 'E7', errorType: 'pleaseValidateAddressDetails' },
  });
  const refusalOf = () => addAddress(home).catch((message: unknown) => message);
  expect(await refusalOf()).toMatch('Error: E7. Invalid address.');
  await waitFor(() =>
    expect(result.current.notifications).toMatchObject({
      newShippingAddress: [{ variant: 'error' }],
    }),
  );

  await result.current.handleLogout();
  await waitFor(() => expect(result.current.addresses).toBeUndefined());
  expect(result.current.defaultAddress).toBeUndefined();
  expect(await refusalOf()).toBe('Something went wrong. Try again.');
  unmount();
});
