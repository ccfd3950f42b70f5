import { createListeners } from '../../base/listeners';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey, readStoredKey } from '../../base/storage/storedState';
import { withStoreTimeout } from '../../base/storage/storedTexts';
import { createStoredValue } from '../../base/storage/storedValue';
import { withTimeout } from '../../base/withTimeout';
import { clock } from '../../platform/clock';
import { timings } from '../../ui/timings';
import { isStartedPayment, type StartedPayment } from './isStartedPayment';

/**
 * How long a payment is stored, with the customer's address. After this time, it can't go through any more.
 */
const LIFETIME = 90 * 24 * 60 * 60 * 1000;

async function readStored(): Promise<StartedPayment[]> {
  const list = (await readStoredKey(ELocalStorageKey.STARTED_PAYMENTS)) ?? [];
  const known = list.filter(isStartedPayment).filter(({ since }) => clock.now() - since < LIFETIME);
  if (known.length < list.length) void store(known);
  return known;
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

/** Payments that may have become an order, or still can. They are kept when the app restarts. */
export const startedPayments = { read: () => payments, subscribe };

export const loadStartedPayments = (): Promise<void> =>
  (loading ??= new Promise((resolve) => {
    stored.open(({ value }) => {
      payments = value ?? [];
      notify();
      resolve();
    });
  }));

/**
 * Resolves once the change is stored. Waits for half a second at most, because slow storage must not hold up
 * an order.
 */
export async function changeStartedPayments(
  change: (payment: StartedPayment) => StartedPayment | undefined,
  added: readonly StartedPayment[] = [],
): Promise<void> {
  stored.set((before) =>
    [...(before ?? []).flatMap((payment) => change(payment) ?? []), ...added].filter(
      // Keep a payment while its draft has to be checked, or while the customer has to read about it.
      ({ isRead, draft }) => draft || !isRead,
    ),
  );
  await withTimeout(written, timings.time500);
}

/** Changes what is stored with the payment that was started for this draft. */
export const changePaymentFor = (draftId: string, change: Partial<StartedPayment>): void =>
  void changeStartedPayments((payment) =>
    payment.draft?.id === draftId ? { ...payment, ...change } : payment,
  );

/**
 * Removes a draft that doesn't exist any more. If it has become an order, the customer still has to read about
 * the payment.
 */
export const forgetDraft = (id: string, isOrdered: boolean) =>
  changeStartedPayments((payment) => {
    if (payment.draft?.id !== id) return payment;
    return isOrdered ? { ...payment, isRead: false, draft: undefined } : undefined;
  });

type Payer = { customerId: number; isSameCustomer: () => boolean };

/** The last customer who has paid since the app was started. */
let lastPayer: Payer | undefined;

/** The customer's id, even if an expired session has made the customer a guest. */
const payerOf = (customerId: number | null) =>
  customerId || (lastPayer?.isSameCustomer() ? lastPayer.customerId : 0);

/**
 * Stores a payment before its request is sent, because the app may be closed before the answer arrives.
 * Replaces an earlier payment for the same draft.
 */
export async function recordStartedPayment(
  payer: Payer,
  draft: NonNullable<StartedPayment['draft']>,
  cartToken: string | undefined,
) {
  const { customerId } = payer;
  const isSame = (payment: StartedPayment) => payment.draft?.id === draft.id;
  const earlier = payments.find(isSame);
  const { isPending } = earlier ?? {};
  const started = { customerId, since: clock.now(), isRead: false, isPending, cartToken, draft };
  lastPayer = payer;
  await changeStartedPayments((payment) => (isSame(payment) ? undefined : payment), [started]);
  return {
    draftId: draft.id,
    complete: () => void forgetDraft(draft.id, true),
    /** Removes this payment. If there was an earlier payment for the same draft, restores the earlier one. */
    withdraw: () => void changeStartedPayments((payment) => (isSame(payment) ? earlier : payment)),
    /** This payment needs no message, but stays stored: it may still go through. */
    leave: () => changePaymentFor(draft.id, { isRead: earlier?.isRead ?? true }),
    /** The server is still processing this payment. */
    markPending: () => changePaymentFor(draft.id, { isPending: true }),
    /** The outcome is unknown, so the customer must get a message. */
    markUnread: () => changePaymentFor(draft.id, { isRead: false }),
  };
}

/**
 * Finds out whether the bag has to tell this customer about a payment. `isOfThisRun` is true if the customer
 * has paid since the app was started.
 */
export async function findUnreadPayment(customerId: number | null) {
  await withTimeout(loadStartedPayments(), timings.time500);
  const payer = payerOf(customerId);
  const isUnread = payments.some((payment) => payment.customerId === payer && !payment.isRead);
  return isUnread ? { isOfThisRun: lastPayer?.customerId === payer } : undefined;
}

/** Marks the customer's payments as read. `isOfOrder` leaves out payments that are still open. */
export function markPaymentsRead(customerId: number | null, isOfOrder = false): void {
  const payer = payerOf(customerId);
  void changeStartedPayments((payment) =>
    payment.customerId === payer && !(isOfOrder && payment.draft)
      ? { ...payment, isRead: true }
      : payment,
  );
}

/** Whether a customer still has to read about a payment, for example because the app was closed too early. */
export async function isPaymentUnread(): Promise<boolean> {
  await withTimeout(loadStartedPayments(), timings.time500);
  return payments.some(({ isRead }) => !isRead);
}
