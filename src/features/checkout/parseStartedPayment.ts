import { isRecord, toArray, toRecord } from '../../base/logs/unknownRecord';
import type { DraftOrderInput } from '../../data/commerce/generated';
import { clock } from '../../platform/clock';

/** A payment that may have gone through, or still can. */
export type StartedPayment = {
  customerId: number;
  /** When the app recorded the payment, in milliseconds since 1970. */
  since: number;
  /** False while the customer must still be told that this payment may have gone through. */
  isRead: boolean;
  /** Identifies the bag that the payment is for. App versions before 2027 didn't store it. */
  cartToken?: string;
  /**
   * Removed when the draft has become an order. Without the rest of its input, only the `skus` are known: app
   * versions before 2027 stored no more.
   */
  draft?: { id: string; input: DraftOrderInput | { skus: string[]; shippingAddress?: undefined } };
};

const isText = (value: unknown): value is string => typeof value === 'string';
const isOptionalText = (value: unknown) => value === undefined || value === null || isText(value);

/** Whether the server can read this input. The server refuses each request with a damaged one. */
const isInput = (input: unknown): input is DraftOrderInput => {
  if (!isRecord(input) || !isRecord(input.shippingAddress)) return false;
  const { skus: _skus, shippingAddress, languageCode, ...texts } = input;
  const { id, countryCode, ...addressTexts } = shippingAddress;
  return (
    [languageCode, countryCode].every(isText) &&
    (id === undefined || id === null || Number.isInteger(id)) &&
    [...Object.values(texts), ...Object.values(addressTexts)].every(isOptionalText)
  );
};

function parseDraft({ id, input }: Record<string, unknown>): StartedPayment['draft'] {
  const skus = toArray(toRecord(input).skus).filter(isText);
  if (!isText(id) || skus.length === 0) return undefined;
  return { id, input: isInput(input) ? { ...input, skus } : { skus } };
}

/** Keeps what can be read of a stored payment: its draft must not be paid for twice. */
export function parseStartedPayment(stored: unknown): StartedPayment[] {
  const { customerId, since, isRead, cartToken, ...rest } = toRecord(stored);
  const draft = parseDraft(toRecord(rest.draft));
  if (typeof customerId !== 'number' || !(draft || isRead === false)) return [];
  return [
    {
      customerId,
      since: typeof since === 'number' ? since : clock.now(),
      isRead: isRead !== false,
      cartToken: isText(cartToken) ? cartToken : undefined,
      draft,
    },
  ];
}
