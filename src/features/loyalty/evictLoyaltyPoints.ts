import { getClients } from '../../data/clients/getClients';

/** After an order: evicts the points from Apollo's cache, so that screens fetch them again. */
export const evictLoyaltyPoints = () => {
  const cache = getClients().appSyncClient?.cache;
  cache?.evict({ id: 'ROOT_QUERY', fieldName: 'getLoyaltyProfile' });
  cache?.evict({ id: 'ROOT_QUERY', fieldName: 'getLoyaltyProfileV2' });
  cache?.evict({ id: 'ROOT_QUERY', fieldName: 'getLoyaltyPointsHistory' });
};
