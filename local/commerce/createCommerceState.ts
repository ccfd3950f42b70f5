import type { LocalShop } from '../data/types';
import type { CommerceState } from './commerceState';
import { createSampleCustomers } from './createSampleCustomers';

export function createCommerceState(shop: LocalShop): CommerceState {
  let lastId = 700_000;
  const nextId = () => (lastId += 1);
  return {
    shop,
    customers: createSampleCustomers(shop, nextId),
    carts: new Map(),
    drafts: new Map(),
    pending: new Map(),
    usedSessions: new Set(),
    endedSessions: new Set(),
    nextId,
  };
}
