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

const texts = [
  ...(['firstName', 'lastName', 'address1', 'address2', 'address3'] as const),
  ...(['city', 'postCode', 'stateCode', 'countryCode', 'phone'] as const),
];

/** Shops tidy up what they are sent. */
const plain = (text: string | null | undefined) => (text ?? '').replace(/\s/g, '').toLowerCase();

const hasTextsOf = (address: Address, sent: AddressInput) =>
  texts.every((name) => plain(address[name]) === plain(sent[name]));

/** Whether a correction has arrived, with what it makes of the defaults. */
export const isCorrected = (address: Address, sent: AddressInput): boolean =>
  hasTextsOf(address, sent) &&
  Boolean(address.defaultShipping) === Boolean(sent.defaultShipping) &&
  Boolean(address.defaultBilling) === Boolean(sent.defaultBilling);

/** Whether a new address has arrived. A first one may become the default without being asked to. */
export const isCreated = (address: Address, sent: AddressInput): boolean =>
  hasTextsOf(address, sent) &&
  (!sent.defaultShipping || address.defaultShipping === true) &&
  (!sent.defaultBilling || address.defaultBilling === true);
