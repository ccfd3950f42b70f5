import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey, readStoredKey } from '../../base/storage/storedState';
import { timings } from '../../ui/timings';

const key = ELocalStorageKey.PAYMENT_UNDER_WAY;

/** The customer who is paying in this run of the app. */
let underWay: number | null = null;
/** The one who was paying when an earlier run ended, and hasn't heard of it yet. */
let unread: Promise<number | null> | undefined;
const readEarlier = () => (unread ??= readStoredKey(key));

/** A store that doesn't answer holds up no order. */
const orSoon = <Answer>(answer: Promise<Answer>) =>
  Promise.race([
    answer,
    new Promise<undefined>((resolve) => setTimeout(resolve, timings.time500, undefined)),
  ]);

/** Remembers beyond the end of the app that this customer may have paid. */
export async function rememberPayment(customerId: number): Promise<void> {
  // Asked for before it is written over.
  void readEarlier();
  underWay = customerId;
  await orSoon(persistStoredKey(key, customerId));
}

/** What came of it is known. */
export async function forgetPayment(): Promise<void> {
  if (underWay === null) return;
  underWay = null;
  const earlier = await readEarlier();
  await persistStoredKey(key, underWay ?? earlier);
}

/** Whether the app was closed while somebody was paying who hasn't heard of it yet. */
export const isPaymentUnread = async (): Promise<boolean> => Boolean(await orSoon(readEarlier()));

/** Tells once whether the app was closed while this customer was paying. */
export async function takeUnreadPayment(customerId: number): Promise<boolean> {
  const earlier = readEarlier();
  if ((await orSoon(earlier)) !== customerId || unread !== earlier) return false;
  unread = Promise.resolve(null);
  void persistStoredKey(key, underWay);
  return true;
}
