import { inTime } from '../../base/inTime';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey, readStoredKey } from '../../base/storage/storedState';
import { timings } from '../../ui/timings';

const key = ELocalStorageKey.PAYMENT_UNDER_WAY;

/** A payment whose customer has not read what became of it. */
export type Payment = {
  customerId: number;
  /** Missing after a new start: then only the number says whose it is. */
  isCustomer?: () => boolean;
  /** Its customer still waits for the end, and reads it where it comes. */
  isAwaited?: boolean;
  /** Refused for now: it may be tried again at once, and may pass all the same. */
  isPending?: boolean;
};

let payments: readonly Payment[] = [];
let earlier: Promise<void> | undefined;
/** Of whom the store knows since an earlier run of the app. */
const readEarlier = () =>
  (earlier ??= readStoredKey(key).then((customerId) => {
    if (customerId) payments = [{ customerId }, ...payments];
  }));

/** A store that doesn't answer holds up no order. */
const soon = (answer: Promise<void>) => inTime(answer, timings.time500);

/** The store has room for one: the newest. */
const store = () => persistStoredKey(key, payments.at(-1)?.customerId);

/** Remembers beyond the end of the app that this customer may have paid. */
export async function rememberPayment(payment: Payment): Promise<void> {
  // Asked for before it is written over.
  void readEarlier();
  if (!payments.includes(payment)) {
    const isTriedAgain = ({ customerId, isPending }: Payment) =>
      isPending && customerId === payment.customerId;
    payment.isPending ||= payments.some(isTriedAgain);
    payments = [...payments.filter((other) => !isTriedAgain(other)), payment];
  }
  await soon(store());
}

/** Whoever's session has ended by itself is a guest by now, and the same person. */
const findKnown = (customerId: number | null) =>
  payments.find(
    ({ isAwaited, isCustomer, ...payment }) =>
      !isAwaited && (customerId ? payment.customerId === customerId : isCustomer?.()),
  );

/** For who has to read in the bag that the order may exist, and has nothing else to read there. */
export function rememberUnread(payment: Payment): void {
  if (!findKnown(payment.customerId)) void rememberPayment(payment);
}

/** Its customer has read what became of it, or there is nothing to read. */
export async function forgetPayment(payment: Payment): Promise<void> {
  if (!payments.includes(payment)) return;
  payments = payments.filter((other) => other !== payment);
  await readEarlier();
  await store();
}

/** The same for a customer who has seen the confirmation. */
export async function forgetPaymentOf(customerId: number | null): Promise<void> {
  const payment = await findUnreadPayment(customerId);
  if (payment) await forgetPayment(payment);
}

/** Whether the app was closed while somebody was paying who hasn't read of it yet. */
export async function isPaymentUnread(): Promise<boolean> {
  await soon(readEarlier());
  return payments.length > 0;
}

/** What this customer still has to read of. */
export async function findUnreadPayment(customerId: number | null): Promise<Payment | undefined> {
  await soon(readEarlier());
  return findKnown(customerId);
}
