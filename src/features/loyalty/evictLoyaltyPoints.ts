import { getClients } from '../../data/clients/getClients';

/** An order has changed the customer's points: whoever shows them next, or now, asks for them. */
export const evictLoyaltyPoints = () => {
  const cache = getClients().appSyncClient?.cache;
  cache?.evict({ id: 'ROOT_QUERY', fieldName: 'getLoyaltyProfile' });
  cache?.evict({ id: 'ROOT_QUERY', fieldName: 'getLoyaltyProfileV2' });
  cache?.evict({ id: 'ROOT_QUERY', fieldName: 'getLoyaltyPointsHistory' });
};
