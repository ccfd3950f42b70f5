import { parseAddress } from '../addressFormats';
import type { OrderFormValues } from '../orderFormValues';
import { areSame, askForDraft, dropDraft, recoverDraft, takeDraft } from './draftRequests';
import {
  fill,
  noOrder,
  only,
  type Facts,
  type Order,
  type OrderEffect,
  type OrderEvent,
  type Step,
} from './order';
import { chooseMethod, resetPayment, selectMethod, selectSavedCard } from './payment';

/**
 * While the customer pays, the order stays what it is. Choices wait until the attempt has settled; the
 * rest is needless then.
 */
const duringAttempt: { readonly [Type in OrderEvent['type']]?: 'postponed' | 'needless' } = {
  opened: 'postponed',
  closed: 'postponed',
  addressChosen: 'postponed',
  deliveryChosen: 'postponed',
  couponEntered: 'postponed',
  reset: 'postponed',
  placed: 'postponed',
  factsChanged: 'postponed',
  asked: 'needless',
  draftDropped: 'needless',
};

/** What the order becomes after an event, and what has to be done about it. */
export function nextOrder(order: Order, event: OrderEvent, facts: Facts): Step {
  const rule = order.isAttempted ? duringAttempt[event.type] : undefined;
  if (rule === 'needless') return only(order);
  if (rule === 'postponed') return only({ ...order, postponed: [...order.postponed, event] });

  switch (event.type) {
    case 'factsChanged':
      return followFacts(order, facts);
    case 'opened': {
      const skus = event.bag.skus?.filter(Boolean);
      const { cartToken } = event.bag;
      // Another bag must not show the pieces and prices of the last one, not even when the shop fails.
      const isAsBefore = areSame(order.draftSkus, skus);
      const { draft, allItems } = isAsBefore ? order : noOrder;
      const shown = { bag: event.bag, draft, allItems, priceRead: undefined };
      const opened = fill({ ...order, ...shown }, { skus, cartToken });
      return askForDraft(dropDraft(opened), facts);
    }
    case 'closed':
      // The next checkout may have been opened already.
      return only(order.bag === event.bag ? leave(order) : order);
    case 'asked':
      return askForDraft(order, facts, event.isTold);
    case 'draftDropped':
      return only(dropDraft(order));
    case 'priceRead':
      return only({ ...order, priceRead: event.price });
    case 'addressChosen': {
      const { address } = event;
      const shippingAddress = address?.isValidAddress ? parseAddress(address) : undefined;
      return askForDraft(choose(shipTo(order, shippingAddress), facts), facts);
    }
    case 'billingAddressChosen':
      return only(fill(order, { billingAddress: parseAddress(event.address) }));
    case 'deliveryChosen': {
      const { methodKeyName, price } = event;
      const chosen = fill(order, { shippingMethodKeyName: methodKeyName });
      return askForDraft({ ...chosen, shippingTotal: price }, facts);
    }
    case 'couponEntered':
      return askForDraft(fill(order, { coupon: event.code || undefined }), facts);
    case 'methodChosen':
      return only({
        ...selectMethod(order, event.method),
        isMethodChosen: Boolean(event.method),
      });
    case 'savedCardChosen': {
      const chosen = selectSavedCard(order, event.id, facts);
      return only(chosen === order ? order : { ...chosen, isMethodChosen: true });
    }
    case 'codeVerified':
      return only({ ...fill(order, { token: event.token }), isMethodChosen: true });
    case 'filled':
      return only(fill(order, event.values));
    case 'paymentReset':
      return only(resetPayment(order));
    case 'reset':
      return {
        order: { ...dropDraft(order), values: event.values },
        effects: [{ type: 'clearForm' }],
      };
    case 'answered':
      return takeDraft(order, event.request, event.response);
    case 'refused':
      return recoverDraft(order, event.request, event.error, facts);
    case 'attemptOpened':
      return only({ ...order, isAttempted: true });
    case 'draftNeeded':
      return askForDraft(event.isNew ? dropDraft(order) : order, facts, event.isTold);
    case 'attemptSettled':
      return settle(order, event.mayBeOrdered, facts);
    case 'placed':
      // What was ordered must not be offered once more.
      return startOver(leave(order), facts);
  }
}

const shipTo = (order: Order, shippingAddress: OrderFormValues['shippingAddress']): Order =>
  fill(order, { shippingAddress, shippingMethodKeyName: undefined });

/** What the app chooses for the customer, and never against a choice. */
function choose(order: Order, facts: Facts): Order {
  const { defaultAddress } = facts;
  const isAddressMissing = !order.values.shippingAddress && defaultAddress?.isValidAddress;
  return chooseMethod(
    isAddressMissing ? shipTo(order, parseAddress(defaultAddress)) : order,
    facts,
  );
}

/** What is left of an order when its checkout is closed: everything but the pieces. */
const leave = (order: Order): Order => ({
  ...fill(dropDraft(order), { skus: undefined, cartToken: undefined }),
  bag: undefined,
});

/** The text of a UUID, from the sixteen characters of an Android id. */
const sessionIdOf = ({ deviceId }: Facts) =>
  `00000000-0000-0000-${deviceId.slice(0, 4)}-${deviceId.slice(4)}`;

/** An empty form. A checkout that is open keeps its pieces. */
function startOver(order: Order, facts: Facts): Step {
  const { method, bag, madeFor, asked, draft, allItems } = order;
  const { customerId, languageCode, country } = facts;
  const isSameCustomer = madeFor?.customerId === customerId;
  const { skus, cartToken } = bag ? order.values : {};
  const empty: Order = {
    ...noOrder,
    ...(isSameCustomer && { draft, allItems }),
    bag,
    madeFor: { customerId, languageCode, country },
    asked: asked + 1,
    values: {
      sessionId: sessionIdOf(facts),
      customerId: customerId || undefined,
      languageCode,
      ...{ skus, cartToken },
    },
  };
  return {
    order: isSameCustomer ? selectMethod(empty, method) : empty,
    effects: [{ type: 'clearForm' }, { type: 'readDeviceAddress' }],
  };
}

function followFacts(order: Order, facts: Facts): Step {
  const { madeFor } = order;
  const isForOthers =
    madeFor?.customerId !== facts.customerId || madeFor.languageCode !== facts.languageCode;
  const { order: begun, effects } = isForOthers ? startOver(order, facts) : only(order);
  const next = choose(begun, facts);
  const isSame =
    !isForOthers &&
    madeFor.country === facts.country &&
    next.values.shippingAddress === order.values.shippingAddress;
  if (isSame) return { order: next, effects };
  const { customerId, languageCode, country } = facts;
  return and(
    effects,
    askForDraft({ ...next, madeFor: { customerId, languageCode, country } }, facts),
  );
}

const and = (effects: readonly OrderEffect[], step: Step): Step => ({
  order: step.order,
  effects: [...effects, ...step.effects],
});

/** What waited for the attempt's end happens now: first that it was an order. */
function settle(order: Order, mayBeOrdered: boolean, facts: Facts): Step {
  const { postponed } = order;
  const settled: Order = { ...order, isAttempted: false, postponed: [] };
  const events = [
    ...postponed.filter(({ type }) => type === 'placed'),
    ...postponed.filter(({ type }) => type !== 'placed'),
  ];
  return events.reduce<Step>(
    (step, event) => and(step.effects, nextOrder(step.order, event, facts)),
    // An order that may exist already is begun anew from the bag, or not at all.
    only(mayBeOrdered ? leave(settled) : settled),
  );
}
