import { getClients } from '../../data/clients/getClients';
import { type AddressInput, GetCustomerDocument } from '../../data/commerce/generated';
import { type Address, isAddress } from './savedAddresses';

/**
 * The address book is part of the customer's record: refetching it updates every component that shows
 * addresses.
 */
export const refetchQueries = ['getCustomer'];

/** Requests the saved addresses from the server, past the cache. */
export async function readAddressBook(customerId: number): Promise<readonly Address[]> {
  const client = getClients().appSyncClient;
  if (!client) throw new Error('The address book was asked for before there is a client');
  const question = {
    query: GetCustomerDocument,
    variables: { customerId },
    fetchPolicy: 'network-only' as const,
    // Otherwise Apollo would join a request that was sent before the mutation.
    context: { queryDeduplication: false },
  };
  const answer = await client.query(question).catch((error: unknown) => {
    // `useCustomerState` retries this query until it succeeds, so that the list is right in the end.
    void client.refetchQueries({ include: refetchQueries });
    throw error;
  });
  const addresses = answer.data?.getCustomer?.listAddress?.collection;
  if (!addresses) throw new Error('The shop has answered without an address book');
  return addresses.filter(isAddress);
}

type WrittenField = Exclude<keyof AddressInput, 'defaultBilling' | 'defaultShipping'>;

/**
 * The whole text of an address, without spaces and capitals, because the shop may tidy up what it is sent.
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

/** Whether the shop has saved a changed address, including its defaults. */
export const isCorrected = (address: Address, sent: AddressInput): boolean =>
  textOf(address) === textOf(sent) &&
  Boolean(address.defaultShipping) === Boolean(sent.defaultShipping) &&
  Boolean(address.defaultBilling) === Boolean(sent.defaultBilling);

/**
 * Whether the shop has saved a new address. The first one may become the default even if `sent` doesn't ask
 * for it.
 */
export const isCreated = (address: Address, sent: AddressInput): boolean =>
  textOf(address) === textOf(sent) &&
  (!sent.defaultShipping || address.defaultShipping === true) &&
  (!sent.defaultBilling || address.defaultBilling === true);
