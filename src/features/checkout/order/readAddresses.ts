import { getClients } from '../../../data/clients/getClients';
import { GetCustomerDocument } from '../../../data/commerce/generated';
import type { Address } from '../../addresses/savedAddresses';

/** The address book as the shop has it now, for every reader of it; nothing when it can't be told. */
export async function readAddresses(customerId: number): Promise<readonly Address[] | undefined> {
  const answer = await getClients()
    .appSyncClient?.query({
      query: GetCustomerDocument,
      variables: { customerId },
      fetchPolicy: 'network-only',
    })
    .catch(() => undefined);
  return answer?.data?.getCustomer?.listAddress?.collection?.filter((address) => address !== null);
}
