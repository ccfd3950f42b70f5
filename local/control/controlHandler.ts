import type { CommerceState } from '../commerce/commerceState';
import { percentOff } from '../commerce/coupons';
import { getCustomerSnapshot } from '../commerce/customerSnapshot';
import { endSessions } from '../commerce/session';
import type { LocalSales, LocalSettings, LocalShop } from '../data/types';
import { parseNextAnswer } from './answers';
import type { NextAnswers } from './answers';
import { checkMembers } from './checkMembers';
import type { MemberChecks } from './checkMembers';
import { checkOperationName } from './operationNames';
import type { RequestLog } from './requestLog';
import { storedFilters, storedLogin } from './storedValues';

type Controls = {
  shop: LocalShop;
  customers: CommerceState;
  nextAnswers: NextAnswers;
  log: RequestLog;
  /** Resets everything: stock, customers, bags, clock, switches and log. */
  reset(): void;
};

const SALE_TIMES: readonly (keyof LocalSales)[] = [
  'publicStart',
  'publicEnd',
  'privateStart',
  'privateEnd',
];

/** `value` is a date as text, or a time in milliseconds. */
function toTime(value: unknown): number {
  const time = typeof value === 'string' ? Date.parse(value) : value;
  if (typeof time !== 'number' || !Number.isFinite(time))
    throw new Error(`${JSON.stringify(value)} is no time`);
  return time;
}

function setClock({ clock }: LocalShop, { now, ahead }: { now?: unknown; ahead?: unknown }) {
  if (now === undefined && ahead === undefined) clock.moveTo(undefined);
  else clock.moveTo(now === undefined ? Date.now() + toTime(ahead) : toTime(now));
  return { now: new Date(clock.now()).toISOString() };
}

function setSales({ sales }: LocalShop, changes: Record<string, unknown>) {
  for (const [name, value] of Object.entries(changes)) {
    const member = SALE_TIMES.find((one) => one === name);
    if (!member) throw new Error(`Sales have no "${name}"; they have ${SALE_TIMES.join(', ')}`);
    sales[member] = toTime(value);
  }
  return sales;
}

const orNull = (check: (value: unknown) => boolean) => (value: unknown) =>
  value === null || check(value);
const text = orNull((value) => typeof value === 'string');

const oneOf = (...texts: string[]) => orNull((value) => texts.includes(String(value)));

const SETTINGS: MemberChecks<LocalSettings> = {
  automaticCode: orNull((value) => typeof value === 'string' && percentOff(value) > 0),
  importantNotice: text,
  shippingMessage: text,
  cartTokenAtLogin: oneOf('kept', 'changed'),
  rates: oneOf('unrounded'),
  degradedSuccess: oneOf('with order', 'without order'),
};

const changeSettings = ({ settings }: LocalShop, changes: unknown): LocalSettings =>
  Object.assign(settings, checkMembers('Settings', changes, SETTINGS));

function listRequests(log: RequestLog, operation: string | null) {
  if (operation) checkOperationName(operation);
  return log.list(operation);
}

/**
 * Controls the local shop, by hand or from a test:
 * - `POST next-answers` with one answer or a list; returns all that are waiting
 * - `POST release` continues held requests, of one `operation` or of all
 * - `GET requests` (`?operation=…`)
 * - `POST clock` with `now` or `ahead` (milliseconds); without either, the shop has the real time again
 * - `POST sales` with the times of the public and the private sale
 * - `POST settings`, see `LocalSettings`
 * - `GET customer` (`?email=…`) returns orders, addresses, cards and the wishlist
 * - `POST end-sessions` logs out all customers on the server
 * - `GET stored-login` (`?email=…`) and `GET stored-filters` (`?customerId=…`): what a phone has stored
 * - `POST reset`
 *
 * Returns undefined for any other request.
 */
export function answerControl(
  { shop, customers, nextAnswers, log, reset }: Controls,
  what: string,
  query: URLSearchParams,
  body: string,
): unknown {
  const content = () => JSON.parse(body || '{}');
  switch (what) {
    case 'POST next-answers':
      [content()].flat().map(parseNextAnswer).forEach(nextAnswers.add);
      return nextAnswers.waiting();
    case 'POST release':
      return { released: nextAnswers.release(content().operation) };
    case 'GET requests':
      return listRequests(log, query.get('operation'));
    case 'POST clock':
      return setClock(shop, content());
    case 'POST sales':
      return setSales(shop, content());
    case 'POST settings':
      return changeSettings(shop, content());
    case 'GET customer':
      return getCustomerSnapshot(customers, query.get('email') ?? '');
    case 'POST end-sessions':
      return { ended: endSessions(customers) };
    case 'GET stored-login':
      return storedLogin(customers, query.get('email') ?? '');
    case 'GET stored-filters':
      return storedFilters(shop, Number(query.get('customerId')));
    case 'POST reset':
      nextAnswers.release();
      reset();
      return { reset: true };
    default:
      return undefined;
  }
}
