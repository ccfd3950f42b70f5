import { withTimeout } from '../../base/withTimeout';
import { createListeners } from '../../base/listeners';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey, readStoredKey } from '../../base/storage/storedState';
import { withStoreTimeout } from '../../base/storage/storedTexts';
import { createStoredValue } from '../../base/storage/storedValue';
import type { StartedPayment } from '../../base/storage/storedValues';
import { clock } from '../../platform/clock';
import { timings } from '../../ui/timings';

/** After this time, a payment can't go through any more, and its address must not be stored for longer. */
const LIFETIME = 90 * 24 * 60 * 60 * 1000;

/** Older versions have stored the last draft under one key, and the customer to notify under another. */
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

/** Payments that may have gone through or may still do so, even if they began before the last restart. */
export const startedPayments = { read: () => payments, subscribe };

export const loadStartedPayments = (): Promise<void> =>
  (loading ??= new Promise((resolve) => {
    stored.open(({ value }) => {
      payments = value ?? [];
      notify();
      resolve();
    });
  }));

/** Resolves once the change is stored, or after half a second: slow storage must not hold up an order. */
export async function changeStartedPayments(
  change: (payment: StartedPayment) => StartedPayment | undefined,
  added: readonly StartedPayment[] = [],
): Promise<void> {
  stored.set((before) =>
    [...(before ?? []).flatMap((payment) => change(payment) ?? []), ...added].filter(
      // Removes a payment if there is no draft to check, and no news for the customer.
      ({ isRead, draft }) => draft || !isRead,
    ),
  );
  await withTimeout(written, timings.time500);
}

/** The draft has become an order, or has expired. The customer still has to read about it. */
export const forgetDraft = (id: string) =>
  changeStartedPayments((payment) =>
    payment.draft?.id === id ? { ...payment, isRead: false, draft: undefined } : payment,
  );

type Payer = { customerId: number; isSameCustomer: () => boolean };

/** The last customer who has paid since the app was started. */
let lastPayer: Payer | undefined;

/** If the session has expired, the customer is a guest, but still the same person. */
const payerOf = (customerId: number | null) =>
  customerId || (lastPayer?.isSameCustomer() ? lastPayer.customerId : 0);

/**
 * Adds a payment before its request is sent, because the app may be closed before the answer. Replaces an
 * earlier payment for the same draft.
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
    /** There was an earlier payment for this draft, which may have gone through. */
    isRepeated: earlier !== undefined,
    complete: () => void forgetDraft(draft.id),
    /** This payment can't go through. Restores the earlier one for the same draft, which still can. */
    withdraw: () => void changeStartedPayments((payment) => (isSame(payment) ? earlier : payment)),
    /** The customer has left the payment, and needs no message about it. The server may still accept it. */
    leave: () => setRead(earlier?.isRead ?? true),
    /** The outcome is unknown. The customer must read about it, even if the bag has been open meanwhile. */
    markUnread: () => setRead(false),
  };
}

/**
 * Whether the bag has to tell this customer about a payment, and whether it was made since the last restart.
 */
export async function findUnreadPayment(customerId: number | null) {
  await withTimeout(loadStartedPayments(), timings.time500);
  const payer = payerOf(customerId);
  const isUnread = payments.some((payment) => payment.customerId === payer && !payment.isRead);
  return isUnread ? { isOfThisRun: lastPayer?.customerId === payer } : undefined;
}

/**
 * The customer has read about the payments. A confirmation (`isOfOrder`) is only about its own order, so
 * payments that are still open stay unread.
 */
export function markPaymentsRead(customerId: number | null, isOfOrder = false): void {
  const payer = payerOf(customerId);
  void changeStartedPayments((payment) =>
    payment.customerId === payer && !(isOfOrder && payment.draft)
      ? { ...payment, isRead: true }
      : payment,
  );
}

/** Whether a customer hasn't read yet how a payment ended, for example because the app was closed. */
export async function isPaymentUnread(): Promise<boolean> {
  await withTimeout(loadStartedPayments(), timings.time500);
  return payments.some(({ isRead }) => !isRead);
}
