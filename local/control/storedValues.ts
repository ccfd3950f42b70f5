import type { CommerceState } from '../commerce/commerceState';
import { findCustomer } from '../commerce/customerSnapshot';
import { createSessionToken } from '../commerce/sessionToken';
import { findCategoryPath } from '../data/categories';
import type { LocalShop } from '../data/types';

/** Values in the app's storage, by store and key. */
type StoredValues = Record<`${'keyValueStore' | 'secureStore'}/${string}`, unknown>;

/** What a phone has stored after this customer's login. */
export function storedLogin(state: CommerceState, email: string): StoredValues {
  const customer = findCustomer(state, email);
  return {
    'keyValueStore/customerId': customer.id,
    'keyValueStore/customerEmail': customer.email,
    'secureStore/userToken': createSessionToken(customer.id, customer.email, state.shop.clock.now())
      .token,
    'secureStore/userCredentials': { email: customer.email, password: customer.password },
  };
}

/** Saved filters of a customer, or of a guest, whose id is 0. */
export function storedFilters({ brands }: LocalShop, customerId: number): StoredValues {
  const category = (id: number) => {
    const path = findCategoryPath(id);
    return { id, title: path.at(-1)?.name.en, type: 'categories', level: path.length + 1 };
  };
  const ofWomen = brands.filter(({ departments }) => departments.includes('women'));
  const brand = (at: number) => ({ id: ofWomen[at]?.id, title: ofWomen[at]?.name, type: 'brands' });
  const set = (uuid: string, filters: object[], name?: string) => ({
    filters,
    ...(name && { name }),
    language: 'en',
    uuid,
  });
  return {
    [`keyValueStore/savedFilters/${customerId}`]: {
      women: [
        set('sample-1', [category(130)], 'Winter coats'),
        set('sample-2', [category(200), brand(4), brand(8)]),
        set('sample-3', [brand(2)], 'Only the best'),
      ],
      men: [set('sample-4', [category(120)], 'Knitwear')],
      'everything-else': [],
    },
  };
}
