/*
 * Works out whether an event happens during a sale or a private sale, using only the key-value
 * store and Apollo's cache. Flags that were stored ready-made take precedence; otherwise they are
 * derived from the cached sales data and customer. `getCachedData` and `getStoredCustomerId` also
 * serve other analytics code.
 */
import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';

import { toRecord, toArray } from '../../base/logs/unknownRecord';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { GetCustomerDocument, GetSalesInfoDocument } from '../../data/commerce/generated';
import { getSalesInfoPeriod } from '../../data/prices/salesPeriods';
import { keyValueStore } from '../../platform/keyValueStore';

type SaleFlags = { is_sale: 1 | 0; is_private_sale: 1 | 0 };

/** Reads a response from Apollo's cache, without a request. `undefined` if it isn't there. */
export function getCachedData<Data, Variables extends OperationVariables>(
  client: ApolloClient | undefined,
  query: TypedDocumentNode<Data, Variables>,
  variables: Variables,
) {
  try {
    // `readQuery` returns null if a part of the result isn't cached. This and a missing client
    // both become `undefined`.
    return client?.readQuery({ query, variables }) ?? undefined;
  } catch {
    return undefined;
  }
}

export async function getStoredCustomerId(): Promise<number> {
  // A missing id, or a text that doesn't start with a number, gives 0 instead of NaN.
  return parseInt((await keyValueStore.getItem(ELocalStorageKey.CUSTOMER_ID)) ?? '', 10) || 0;
}

async function readStored(key: ELocalStorageKey): Promise<unknown> {
  // A missing or empty entry is read as null, but malformed JSON rejects.
  return JSON.parse((await keyValueStore.getItem(key)) || 'null');
}

/** The sale flags for the parameters of an event. Rejects if the store can't be read. */
export async function getIsSaleInfo(client: ApolloClient | undefined): Promise<SaleFlags> {
  const stored = toRecord(await readStored(ELocalStorageKey.ANALYTICS_SALES_PARAMS));
  // Only the boolean `true` selects the stored flags; a text "true" doesn't.
  if (stored.isDeprecateGetSaleInfoEnabled === true) {
    return {
      is_sale: stored.is_sale ? 1 : 0,
      is_private_sale: stored.is_private_sale ? 1 : 0,
    };
  }

  const tags = toArray(await readStored(ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS));
  const { isCurrenlyInSalesPeriod } = getSalesInfoPeriod({
    customerPrivateSaleTags: tags.map(String),
    data: getCachedData(client, GetSalesInfoDocument, {}),
  });
  const customer = getCachedData(client, GetCustomerDocument, {
    customerId: await getStoredCustomerId(),
  });
  // Without a cached customer, `is_private_sale` is 0, even if private sale tags are in the store.
  return {
    is_sale: isCurrenlyInSalesPeriod ? 1 : 0,
    is_private_sale: customer?.getCustomer?.salesEligibilityTags?.length ? 1 : 0,
  };
}
