import { getClients } from '../../data/clients/getClients';
import { type AddressInput, GetCustomerDocument } from '../../data/commerce/generated';
import { type Address, isAddress } from './savedAddresses';

/**
 * The address book is part of the customer's record: refetching the record updates every component that shows
 * addresses.
 */
export const refetchAddressBook = (): void => {
  void getClients().appSyncClient?.refetchQueries({
    // Naming the query here makes Apollo warn if the customer has logged out meanwhile.
    include: 'active',
    onQueryUpdated: ({ queryName }) => queryName === 'getCustomer',
  });
};

/** Requests the saved addresses from the server, past the cache. */
export async function readAddressBook(customerId: number): Promise<readonly Address[]> {
  const client = getClients().appSyncClient;
  if (!client) throw new Error('The address book was asked for before there is a client');
  const options = {
    query: GetCustomerDocument,
    variables: { customerId },
    fetchPolicy: 'network-only' as const,
    // Without this, Apollo could reuse the answer to a request that was sent before the mutation.
    context: { queryDeduplication: false },
  };
  const answer = await client.query(options).catch((error: unknown) => {
    // Refetches the query of `useCustomerState`, which retries it until it succeeds.
    refetchAddressBook();
    throw error;
  });
  const addresses = answer.data?.getCustomer?.listAddress?.collection;
  if (!addresses) throw new Error('The shop has answered without an address book');
  return addresses.filter(isAddress);
}

type WrittenField = Exclude<keyof AddressInput, 'defaultBilling' | 'defaultShipping'>;

/**
 * An address as one text, for comparisons. Ignores spaces and capitals, because the shop may correct them.
 */
function textOf(address: Address | AddressInput): string {
  const texts = {
    firstName: address.firstName,
    lastName: address.lastName,
    address1: address.address1,
    address2: address.address2,
    address3: address.address3,
    city: address.city,
    postCode: address.postCode,
    stateCode: address.stateCode,
    countryCode: address.countryCode,
    phone: address.phone,
  } satisfies Record<WrittenField, unknown>;
  return Object.values(texts)
    .map((text) => (text ?? '').replace(/\s/g, '').toLowerCase())
    .join('\n');
}

/** Whether the saved `address` equals the edited one that the app has `sent`, including its defaults. */
export const isCorrected = (address: Address, sent: AddressInput): boolean =>
  textOf(address) === textOf(sent) &&
  Boolean(address.defaultShipping) === Boolean(sent.defaultShipping) &&
  Boolean(address.defaultBilling) === Boolean(sent.defaultBilling);

/**
 * Whether the saved `address` is the new one that the app has `sent`. The shop may make a first address the
 * default by itself.
 */
export const isCreated = (address: Address, sent: AddressInput): boolean =>
  textOf(address) === textOf(sent) &&
  (!sent.defaultShipping || address.defaultShipping === true) &&
  (!sent.defaultBilling || address.defaultBilling === true);
