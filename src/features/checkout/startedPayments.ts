import { withTimeout } from '../../base/withTimeout';
import { createListeners } from '../../base/listeners';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey, readStoredKey } from '../../base/storage/storedState';
import { withStoreTimeout } from '../../base/storage/storedTexts';
import { createStoredValue } from '../../base/storage/storedValue';
import type { StartedPayment } from '../../base/storage/storedValues';
import { clock } from '../../platform/clock';
import { timings } from '../../ui/timings';

/** A payment that is older can't pass any more, and its address is not kept for longer. */
const LIFETIME = 90 * 24 * 60 * 60 * 1000;

/** Versions before this list stored the newest draft under one key, and whom to tell of a payment under another. */
async function readEarlierVersion(): Promise<StartedPayment[]> {
  const [begun, unreadBy] = await Promise.all([
    readStoredKey(ELocalStorageKey.BEGUN_PAYMENT),
    readStoredKey(ELocalStorageKey.PAYMENT_UNDER_WAY),
  ]);
  const payments: StartedPayment[] = [];
  if (begun) {
    const { id, skus, customerId, at } = begun;
    payments.push({ customerId, since: at, isRead: true, draft: { id, input: { skus } } });
  }
  if (unreadBy) payments.push({ customerId: unreadBy, since: clock.now(), isRead: false });
  return payments;
}

async function readStored(): Promise<StartedPayment[]> {
  const earlier = await readEarlierVersion();
  const known = (await readStoredKey(ELocalStorageKey.STARTED_PAYMENTS)) ?? [];
  const recent = known.filter(({ since }) => clock.now() - since < LIFETIME);
  const found = [...earlier, ...recent];
  if (earlier.length > 0 || recent.length < known.length) {
    void store(found).then(() => {
      void persistStoredKey(ELocalStorageKey.BEGUN_PAYMENT, null);
      void persistStoredKey(ELocalStorageKey.PAYMENT_UNDER_WAY, null);
    });
  }
  return found;
}

let written = Promise.resolve();
const store = (list: StartedPayment[] | null) =>
  (written = persistStoredKey(ELocalStorageKey.STARTED_PAYMENTS, list?.length ? list : null));

const { subscribe, notify } = createListeners();
const stored = createStoredValue<StartedPayment[]>(
  { load: readStored, persist: (list) => void store(list), withTimeout: withStoreTimeout },
  [],
);
let payments: readonly StartedPayment[] = [];
let loading: Promise<void> | undefined;

/** Every payment that may have passed, or may still do so, also from earlier runs of the app. */
export const startedPayments = { read: () => payments, subscribe };

export const loadStartedPayments = (): Promise<void> =>
  (loading ??= new Promise((resolve) => {
    stored.open(({ value }) => {
      payments = value ?? [];
      notify();
      resolve();
    });
  }));

/** Ends when the store has taken the change. A store that doesn't answer holds up no order. */
export async function changeStartedPayments(
  change: (payment: StartedPayment) => StartedPayment | undefined,
  added: readonly StartedPayment[] = [],
): Promise<void> {
  stored.set((before) =>
    [...(before ?? []).flatMap((payment) => change(payment) ?? []), ...added].filter(
      // There is nothing left to ask the shop, and nothing to tell the customer.
      ({ isRead, draft }) => draft || !isRead,
    ),
  );
  await withTimeout(written, timings.time500);
}

/** The shop has made an order of this draft, or doesn't know it any more. Its customer has to read so. */
export const forgetDraft = (id: string) =>
  changeStartedPayments((payment) =>
    payment.draft?.id === id ? { ...payment, isRead: false, draft: undefined } : payment,
  );

type Payer = { customerId: number; isSameCustomer: () => boolean };

/** Who has paid last in this run of the app. */
let lastPayer: Payer | undefined;

/** After a session that has ended by itself, the customer is a guest, and still the same person. */
const payerOf = (customerId: number | null) =>
  customerId || (lastPayer?.isSameCustomer() ? lastPayer.customerId : 0);

/**
 * Adds a payment before its request is sent: the app may end before the answer. Another payment for the same draft
 * takes the place of the first.
 */
export async function recordStartedPayment(
  payer: Payer,
  draft: NonNullable<StartedPayment['draft']>,
) {
  const { customerId } = payer;
  const isSame = (payment: StartedPayment) => payment.draft?.id === draft.id;
  const earlier = payments.find(isSame);
  const setRead = (isRead: boolean) =>
    void changeStartedPayments((payment) => (isSame(payment) ? { ...payment, isRead } : payment));
  lastPayer = payer;
  await changeStartedPayments(
    (payment) => (isSame(payment) ? undefined : payment),
    [{ customerId, since: clock.now(), isRead: false, draft }],
  );
  return {
    /** An earlier payment for this draft may have passed. */
    isRepeated: earlier !== undefined,
    complete: () => void forgetDraft(draft.id),
    /** This one can't pass. An earlier one still can. */
    withdraw: () => void changeStartedPayments((payment) => (isSame(payment) ? earlier : payment)),
    /** The customer has left the payment and knows it; the shop has not judged it. */
    leave: () => setRead(earlier?.isRead ?? true),
    /** Its end is unknown. That is news also for a customer who has looked into the bag meanwhile. */
    markUnread: () => setRead(false),
  };
}

/** Whether this customer has to read in the bag that a payment may have passed, and whether it is from this run. */
export async function findUnreadPayment(customerId: number | null) {
  await withTimeout(loadStartedPayments(), timings.time500);
  const payer = payerOf(customerId);
  const isUnread = payments.some((payment) => payment.customerId === payer && !payment.isRead);
  return isUnread ? { isOfThisRun: lastPayer?.customerId === payer } : undefined;
}

/** The customer has read of the payments. The thanks for an order speak of no other payment. */
export function markPaymentsRead(customerId: number | null, isOfOrder = false): void {
  const payer = payerOf(customerId);
  void changeStartedPayments((payment) =>
    payment.customerId === payer && !(isOfOrder && payment.draft)
      ? { ...payment, isRead: true }
      : payment,
  );
}

/** Whether the app was closed while somebody was paying who hasn't read of it yet. */
export async function isPaymentUnread(): Promise<boolean> {
  await withTimeout(loadStartedPayments(), timings.time500);
  return payments.some(({ isRead }) => !isRead);
}
