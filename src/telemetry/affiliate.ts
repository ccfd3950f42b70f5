import { parseRecord } from '../base/logs/unknownRecord';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { withStoreTimeout, readStoredText, writeStoredText } from '../base/storage/storedTexts';
import { clock } from '../platform/clock';
import { EventType } from './analytics/events';
import { logAppEvent } from './analytics/logAppEvent';

const DAYS_REMEMBERED = 30;

type CommissionIds = {
  expiry?: string;
  timeEntered?: string;
  partnerize?: string;
  rakuten?: string;
};

const store = (text: string) => writeStoredText(ELocalStorageKey.COMMISSIONING_IDS, text);

/** Stores the affiliate that gets the credit for the next orders. Replaces an earlier one. */
export function setCommissionIds(
  affiliate: { partnerize: string } | { rakuten: string },
): Promise<void> {
  const entered = new Date(clock.now());
  const expiry = new Date(entered);
  expiry.setDate(expiry.getDate() + DAYS_REMEMBERED);

  const [id, network] =
    'partnerize' in affiliate
      ? [affiliate.partnerize, 'partnerize']
      : [affiliate.rakuten, 'rakuten'];
  void logAppEvent(EventType.AffiliateIDSet, { affiliateId: id, network });
  return store(
    JSON.stringify({
      [network]: id,
      expiry: expiry.toISOString(),
      timeEntered: entered.toISOString(),
    }),
  );
}

export const clearCommissionIds = (): Promise<void> => store('');

function parseIds(text: string | null): CommissionIds {
  const stored = parseRecord(text);
  const ids: CommissionIds = {};
  for (const field of ['expiry', 'timeEntered', 'partnerize', 'rakuten'] as const) {
    const value = stored[field];
    if (typeof value === 'string' && value) ids[field] = value;
  }
  return ids;
}

/** The affiliate that gets the credit for an order. Deletes an entry that has expired or can't be parsed. */
async function getCommissionIds(): Promise<CommissionIds> {
  const text = await withStoreTimeout(readStoredText(ELocalStorageKey.COMMISSIONING_IDS));
  // If the store is too slow, the order names no affiliate, but the entry stays for the next order.
  if (!text) return {};
  const ids = parseIds(text);
  if (clock.now() <= Date.parse(ids.expiry ?? '')) return ids;
  await clearCommissionIds();
  return {};
}

const siteOf = ({ rakuten, timeEntered }: CommissionIds) =>
  rakuten && timeEntered ? { siteId: rakuten, timeEntered } : undefined;

export async function getOrderInputCommissionIds(): Promise<{
  rakuten?: { siteId: string; timeEntered: string };
  affiliate?: string;
}> {
  const ids = await getCommissionIds();
  const rakuten = siteOf(ids);
  if (rakuten) return { rakuten };
  return ids.partnerize ? { affiliate: ids.partnerize } : {};
}

export async function getOrderInputCommissionIdsV2(): Promise<{
  adTracking?: { rakuten: { siteId: string; timeEntered: string } };
  affiliate?: { referralToken: string };
}> {
  const ids = await getCommissionIds();
  const rakuten = siteOf(ids);
  return {
    ...(rakuten ? { adTracking: { rakuten } } : {}),
    ...(ids.partnerize ? { affiliate: { referralToken: ids.partnerize } } : {}),
  };
}
