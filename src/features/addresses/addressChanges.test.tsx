/*
 * Runs the hooks that create, update and delete addresses, together with the list of saved
 * addresses, against a local test shop. `openAddressBook` logs a customer in and renders all of
 * them as one hook. The tests prepare the shop's next answers with `answerNext`, which has to come
 * before the press that it should affect. Then they compare what the app shows, what `changed` has
 * collected and what the shop holds.
 */
import { renderHook, waitFor } from '@testing-library/react-native/pure';

import { createSessionToken } from '../../../local/commerce/sessionToken';
import { openTestShop } from '../../../local/testShop';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey } from '../../base/storage/storedState';
import { session } from '../../session/session';
import { useCustomer } from '../../state/customer';
import { TestProviders } from '../../state/testProviders';
import { useNotification } from '../../ui/toasts/notifications';
import { useCreateAddress, useDeleteAddressV2, useUpdateAddressV2 } from './addressChanges';
import { useGetAddresses, type Address } from './savedAddresses';

/**
 * One shop is opened for all tests here, while `openAddressBook` expects exactly three addresses
 * at each start.
 */
const shop = openTestShop();

const home = {
  ...{ firstName: 'Mina', lastName: 'Okafor', address1: '12 Pier Road', phone: '5145550100' },
  ...{ city: 'Montreal', countryCode: 'ca', stateCode: 'QC', postCode: 'H2Y 1C6' },
};

/**
 * Creating and updating report the saved address, deleting reports the id as a number.
 */
type Changed = Address | number;
type AddressBook = ReturnType<typeof useGetAddresses> &
  ReturnType<typeof useCreateAddress> &
  ReturnType<typeof useUpdateAddressV2> &
  ReturnType<typeof useDeleteAddressV2>;

/** Opens the address book of Mina, who has three addresses. `changed` collects the results of all changes. */
async function openAddressBook() {
  const { token } = createSessionToken(1001, 'mina@korvel.example', Date.now());
  session.login(token);
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, 1001);
  const credentials = { email: 'mina@korvel.example', password: 'Mina-2026' };
  await persistStoredKey(ELocalStorageKey.USER_CREDENTIALS, credentials);
  const changed: Changed[] = [];
  const onSuccess = (change: Changed) => void changed.push(change);
  const { result, unmount } = renderHook(
    () => {
      const creating = useCreateAddress({ onSuccess });
      const updating = useUpdateAddressV2({ onSuccess });
      const deleting = useDeleteAddressV2({ onSuccess });
      // Each of the three hooks returns its own `isLoading`, and the spreads would keep only the
      // last one. The explicit member comes after them and is true while any of the changes runs.
      return {
        ...{ ...useCustomer(), ...useNotification(), ...useGetAddresses() },
        ...{ ...creating, ...updating, ...deleting },
        isLoading: creating.isLoading || updating.isLoading || deleting.isLoading,
      };
    },
    { wrapper: TestProviders },
  );
  // Tests compare with the list before a change, so it has to be loaded before they start.
  await waitFor(() => expect(result.current?.addresses).toHaveLength(3));
  // Asks the shop itself, so a stale list in the app can't hide a missing or doubled change.
  const held = async () => (await shop.customer('mina@korvel.example')).addresses;
  return { result, unmount, changed, held };
}

test('the address book follows each change, and a refused change shows the reason', async () => {
  const { result, unmount, changed } = await openAddressBook();
  const { addAddress, updateAddress, deleteAddress, defaultAddress: before } = result.current;

  await addAddress({ ...home, defaultShipping: true });
  const [created] = changed;
  // Also narrows the type: it rules out undefined, if nothing was reported, and the number of a
  // deletion.
  if (typeof created !== 'object') throw new Error('Nothing was created');
  await waitFor(() => expect(result.current.defaultAddress).toEqual(created));
  expect(before?.id).not.toBe(created.id);

  // Sets a temporary default, which ends when the saved addresses change.
  result.current.setDefaultAddress();
  // Called without an address, `setDefaultAddress` leaves no default at all. The update below
  // changes the saved addresses, so the created address, still the saved default, shows up again
  // with its new city.
  await waitFor(() => expect(result.current.defaultAddress).toBeUndefined());
  void updateAddress(created.id, { ...created, city: 'Laval' });
  await waitFor(() => expect(result.current.defaultAddress).toEqual({ ...created, city: 'Laval' }));

  void deleteAddress(created.id);
  // Three addresses, plus the created one, minus the deleted one.
  await waitFor(() => expect(result.current.addresses).toHaveLength(3));
  expect(changed.at(-1)).toBe(created.id);

  // Refuses the next creation only. The text `E7` has to reappear within the translated message
  // below.
  await shop.answerNext({
    operation: 'createAddress',
    refusal: { message: 'E7', errorType: 'pleaseValidateAddressDetails' },
  });
  const expectRefusal = async (message: string) => {
    await addAddress(home);
    await waitFor(() =>
      expect(result.current.notifications).toMatchObject({
        newShippingAddress: [{ variant: 'error', message }],
      }),
    );
  };
  await expectRefusal('Error: E7. Invalid address. Validate and try again.');

  await result.current.handleLogout();
  // After logging out the list is undefined, not empty, and the same call now ends in the general
  // message.
  await waitFor(() => expect(result.current.addresses).toBeUndefined());
  expect(result.current.defaultAddress).toBeUndefined();
  await expectRefusal('Something went wrong. Try again.');
  unmount();
});

/**
 * Making one address the default takes the mark from all others, so the expected lists start from
 * this copy.
 */
const others = (addresses: Address[]): Address[] =>
  addresses.map((address) => ({ ...address, defaultShipping: false }));

/** For each mutation: the call that starts it, and the addresses that are expected afterwards. */
const changes = {
  createAddress: {
    press: ({ addAddress }: AddressBook) => void addAddress({ ...home, defaultShipping: true }),
    expected: (before: Address[]) => [
      ...others(before),
      expect.objectContaining({ ...home, defaultShipping: true }),
    ],
  },
  updateAddress: {
    // Without a second address this does nothing. The updated address is expected to keep its
    // position, which is index 1.
    press: ({ updateAddress, addresses: [, second] = [] }: AddressBook) =>
      second && void updateAddress(second.id, { ...second, city: 'Laval', defaultShipping: true }),
    expected: (before: Address[]) =>
      others(before).map((address, position) =>
        position === 1 ? { ...address, city: 'Laval', defaultShipping: true } : address,
      ),
  },
  deleteAddress: {
    press: ({ deleteAddress, addresses: [first] = [] }: AddressBook) =>
      first && void deleteAddress(first.id),
    expected: (before: Address[]) => before.slice(1),
  },
};
const operations = ['createAddress', 'updateAddress', 'deleteAddress'] as const;

const timedOut = { message: 'Timed out', errorType: 'Lambda:Unhandled' };
/**
 * `isDone` tells whether the shop has made the change although the app got no usable answer. The
 * first three cases have to succeed after one press, the last three need a second press.
 */
const lostAnswers = [
  { lost: 'done, without an answer', isDone: true, answer: { done: true, noAnswer: true } },
  { lost: 'done, but timed out', isDone: true, answer: { done: true, refusal: timedOut } },
  { lost: 'done, with an empty answer', isDone: true, answer: { done: true, data: {} } },
  { lost: 'not received', isDone: false, answer: { noAnswer: true } },
  { lost: 'not done in time', isDone: false, answer: { status: 504 } },
  { lost: 'not done, with an empty answer', isDone: false, answer: { data: {} } },
];

// Three operations with six lost answers each make 18 cases.
test.each(operations.flatMap((operation) => lostAnswers.map((lost) => ({ operation, ...lost }))))(
  '$operation, $lost: the change is made exactly once',
  async ({ operation, isDone, answer }) => {
    const { result, unmount, changed, held } = await openAddressBook();
    const before = await held();
    const { press, expected } = changes[operation];
    // An empty answer has to name its operation, as in `{ createAddress: null }`, so this replaces
    // the `data: {}` of the table. In the other cases it is false, and spreading false adds
    // nothing.
    const data = 'data' in answer && { data: { [operation]: null } };
    await shop.answerNext({ operation, ...answer, ...data });

    press(result.current);
    if (!isDone) {
      await waitFor(() => expect(Object.values(result.current.notifications)).toHaveLength(1));
      expect(changed).toEqual([]);
      // Customers can press again only after loading, because an overlay covers the screen.
      await waitFor(() => expect(result.current.isLoading).toBe(false));
      // Reads `result.current` again to press with the functions of the latest render.
      press(result.current);
    }
    await waitFor(() => expect(changed).toHaveLength(1));
    await waitFor(() => expect(result.current.addresses).toMatchObject(expected(before)));
    // The lists must have equal lengths, so an address created twice would fail here: five entries
    // instead of four.
    expect(await held()).toEqual(expected(before));
    if (isDone) expect(result.current.notifications).toEqual({});
    unmount();
  },
);

test('if the outcome of a change is unknown, the next press looks it up first', async () => {
  const { result, unmount, changed, held } = await openAddressBook();
  // The shop creates the address but its answer is lost, and so is the answer to the lookup that
  // follows. After the first press the app therefore can't tell whether the address exists.
  await shop.answerNext(
    { operation: 'createAddress', done: true, noAnswer: true },
    { operation: 'getCustomer', noAnswer: true },
  );
  await result.current.addAddress(home);
  expect(changed).toEqual([]);
  // The second press has to find the address that the first one created. Sending the creation
  // again would leave five addresses in the shop, not four.
  await result.current.addAddress(home);
  expect(changed).toMatchObject([home]);
  // The error message of the last try disappears, too.
  await waitFor(() => expect(result.current.notifications.newShippingAddress).toEqual([]));
  expect(await held()).toHaveLength(4);
  unmount();
});
