import { getClients } from '../../data/clients/getClients';
import { type AddressInput, GetCustomerDocument } from '../../data/commerce/generated';
import { type Address, isAddress } from './savedAddresses';

/** The address book is part of the customer's record, which every reader of the addresses follows. */
export const refetchQueries = ['getCustomer'];

/** The saved addresses as the shop holds them now. */
export async function readAddressBook(customerId: number): Promise<readonly Address[]> {
  const client = getClients().appSyncClient;
  if (!client) throw new Error('The address book was asked for before there is a client');
  const question = {
    query: GetCustomerDocument,
    variables: { customerId },
    fetchPolicy: 'network-only' as const,
    // It follows a change, and must not share the answer to a question that came before it.
    context: { queryDeduplication: false },
  };
  const answer = await client.query(question).catch((error: unknown) => {
    // The customer's holder repeats a failed question, so that the list is right in the end.
    void client.refetchQueries({ include: refetchQueries });
    throw error;
  });
  const addresses = answer.data?.getCustomer?.listAddress?.collection;
  if (!addresses) throw new Error('The shop has answered without an address book');
  return addresses.filter(isAddress);
}

type WrittenField = Exclude<keyof AddressInput, 'defaultBilling' | 'defaultShipping'>;

/** All that is written in an address, without spaces and capitals: shops tidy up what they are sent. */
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

/** Whether a correction has arrived, with what it makes of the defaults. */
export const isCorrected = (address: Address, sent: AddressInput): boolean =>
  textOf(address) === textOf(sent) &&
  Boolean(address.defaultShipping) === Boolean(sent.defaultShipping) &&
  Boolean(address.defaultBilling) === Boolean(sent.defaultBilling);

/** Whether a new address has arrived. A first one may become the default without being asked to. */
export const isCreated = (address: Address, sent: AddressInput): boolean =>
  textOf(address) === textOf(sent) &&
  (!sent.defaultShipping || address.defaultShipping === true) &&
  (!sent.defaultBilling || address.defaultBilling === true);
