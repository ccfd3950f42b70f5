import { withoutEffects } from '../../../base/machine';
import { parseAddress } from '../addressFormats';
import { followAddressBook, chooseAddress, shipTo } from './addresses';
import {
  areSame,
  requestDraft,
  dropDraft,
  leave,
  recoverDraft,
  returnToStartedDraft,
  takeDraft,
  type DraftRequestOptions,
} from './draftRequests';
import {
  withOrderValues,
  noOrder,
  type Facts,
  type Order,
  type OrderEffect,
  type OrderEvent,
  type Step,
} from './order';
import {
  choosePayment,
  resetPayment,
  savedCardToken,
  selectMethod,
  selectSavedCard,
  selectNewCard,
} from './payment';

/**
 * When to handle an event that arrives during a payment. "needless": never, because the app repeats the
 * event.
 */
const duringAttempt: { readonly [Type in OrderEvent['type']]: 'now' | 'afterwards' | 'needless' } =
  {
    factsChanged: 'afterwards',
    opened: 'afterwards',
    closed: 'afterwards',
    draftRequested: 'afterwards',
    retryDue: 'needless',
    draftDropped: 'afterwards',
    priceSeen: 'now',
    addressChosen: 'afterwards',
    billingAddressChosen: 'afterwards',
    deliveryChosen: 'afterwards',
    couponEntered: 'afterwards',
    methodChosen: 'afterwards',
    savedCardChosen: 'afterwards',
    codeVerified: 'afterwards',
    cardTyped: 'afterwards',
    cardRead: 'afterwards',
    entered: 'afterwards',
    filled: 'now',
    paymentReset: 'afterwards',
    reset: 'afterwards',
    answered: 'now',
    refused: 'now',
    attemptOpened: 'now',
    draftNeeded: 'now',
    attemptSettled: 'now',
    placed: 'afterwards',
  };

/** Computes the order's next state, and the effects of an event. */
export function stepOrder(order: Order, event: OrderEvent, facts: Facts): Step {
  const rule = order.isPlacingOrder ? duringAttempt[event.type] : 'now';
  if (rule === 'needless') return withoutEffects(order);
  if (rule === 'afterwards')
    return withoutEffects({ ...order, postponed: [...order.postponed, event] });
  const change = apply(order, event, facts);
  return change.state.isPlacingOrder ? ask(change, facts) : followFacts(change, facts);
}

/** The direct result of an event, before `followFacts`. */
type Change = Step & {
  /** Set if the order needs new prices. */
  draftRequest?: DraftRequestOptions;
};

const asking = (order: Order, isLogged = true): Change => ({
  ...withoutEffects(order),
  draftRequest: { isLogged },
});

function ask({ state, effects, draftRequest }: Change, facts: Facts): Step {
  return draftRequest ? and(effects, requestDraft(state, facts, draftRequest)) : { state, effects };
}

function apply(order: Order, event: OrderEvent, facts: Facts): Change {
  switch (event.type) {
    case 'factsChanged':
      return withoutEffects(order);
    case 'opened': {
      const skus = event.bag.skus?.filter(Boolean);
      const { cartToken } = event.bag;
      // The items and prices of another bag must not be shown, even if the request for new prices fails.
      const isAsBefore = areSame(order.draftSkus, skus);
      const { draft, allItems } = isAsBefore ? order : noOrder;
      // If the payment provider is still reading a card, drop the card: the answer may never come.
      const known = order.cardBeingTokenized ? selectMethod(order, undefined) : order;
      const opened: Order = {
        ...withOrderValues(dropDraft(known), { skus, cartToken }),
        ...{ bag: event.bag, draft, allItems },
        ...{ pricedInput: undefined, priceSeen: undefined, failure: undefined },
      };
      // Clears the errors that the form still has from the last checkout.
      return {
        ...asking(returnToStartedDraft(opened, facts)),
        effects: [{ type: 'clearForm' }],
      };
    }
    case 'closed':
      // If the next checkout is already open, it must stay open.
      return withoutEffects(order.bag === event.bag ? leave(order) : order);
    case 'draftRequested':
      return asking(order, event.isLogged);
    case 'retryDue':
      return order.failure
        ? { ...withoutEffects(order), draftRequest: { isLogged: false, isRepeated: true } }
        : withoutEffects(order);
    case 'draftDropped':
      return withoutEffects(dropDraft(order));
    case 'priceSeen':
      return withoutEffects({ ...order, priceSeen: event.price });
    case 'addressChosen': {
      const { address } = event;
      const { shippingAddress } = order.values;
      if (address?.isValidAddress) return asking(shipTo(order, parseAddress(address)));
      // Without `address`, the order's address was deleted: the app must not choose that address again.
      const left = !address && shippingAddress ? [shippingAddress.id] : [];
      return asking(
        shipTo({ ...order, removedAddressIds: [...order.removedAddressIds, ...left] }, undefined),
      );
    }
    case 'billingAddressChosen':
      return withoutEffects(
        withOrderValues(order, { billingAddress: parseAddress(event.address) }),
      );
    case 'deliveryChosen': {
      const { methodKeyName, price } = event;
      const chosen = withOrderValues(order, { shippingMethodKeyName: methodKeyName });
      return asking({ ...chosen, shippingTotal: price });
    }
    case 'couponEntered':
      return asking(withOrderValues(order, { coupon: event.code || undefined }));
    case 'methodChosen':
      return withoutEffects({
        ...selectMethod(order, event.method),
        isMethodChosen: Boolean(event.method),
      });
    case 'savedCardChosen': {
      const chosen = selectSavedCard(order, event.id, facts);
      return withoutEffects(chosen === order ? order : { ...chosen, isMethodChosen: true });
    }
    case 'codeVerified': {
      const token = savedCardToken(order, facts, event.securityCode);
      return withoutEffects(
        token ? { ...withOrderValues(order, { token }), isMethodChosen: true } : order,
      );
    }
    case 'cardTyped':
      return withoutEffects(selectNewCard(order, event.card, event.read));
    case 'cardRead':
      // The payment method or the customer may have changed while the provider was reading the card.
      if (order.cardBeingTokenized !== event.card) return withoutEffects(order);
      if (event.token) {
        return withoutEffects({
          ...withOrderValues(order, { token: event.token }),
          cardBeingTokenized: undefined,
        });
      }
      return {
        state: { ...selectMethod(order, undefined), isMethodChosen: false },
        effects: [{ type: 'toast', message: 'error.internalError' }],
      };
    case 'entered':
    case 'filled':
      return withoutEffects(withOrderValues(order, event.values));
    case 'paymentReset':
      return withoutEffects(resetPayment(order));
    case 'reset':
      return {
        state: { ...dropDraft(order), values: event.values, cardBeingTokenized: undefined },
        effects: [{ type: 'clearForm' }],
      };
    case 'answered':
      return takeDraft(order, event.request, event.response, facts);
    case 'refused':
      return recoverDraft(order, event, facts);
    case 'attemptOpened':
      return withoutEffects({ ...order, isPlacingOrder: true });
    case 'draftNeeded':
      return asking(event.isNew ? dropDraft(order) : order, event.isLogged);
    case 'attemptSettled':
      return settle(order, event.mayBeOrdered, facts);
    case 'placed':
      // The ordered items must not be offered again.
      return startOver(leave(order), facts);
  }
}

/**
 * Applies changed facts to the order, and chooses a missing address or payment method. If the customer,
 * language, country or shipping address has changed, requests new prices.
 */
function followFacts({ state: order, effects, draftRequest }: Change, facts: Facts): Step {
  const { customerId, languageCode, country } = facts;
  const { madeFor } = order;
  const isForOthers = madeFor?.customerId !== customerId || madeFor.languageCode !== languageCode;
  const begun = isForOthers ? startOver(order, facts) : withoutEffects(order);
  const next = choosePayment(chooseAddress(followAddressBook(begun.state, facts), facts), facts);
  const isMoved =
    isForOthers ||
    madeFor.country !== country ||
    next.values.shippingAddress !== order.values.shippingAddress;
  return ask(
    {
      state: isMoved ? { ...next, madeFor: { customerId, languageCode, country } } : next,
      effects: [...effects, ...begun.effects],
      draftRequest: draftRequest ?? (isMoved ? { isLogged: true } : undefined),
    },
    facts,
  );
}

/** Formats an Android id, which has 16 characters, as a UUID. */
const sessionIdOf = ({ deviceId }: Facts) =>
  `00000000-0000-0000-${deviceId.slice(0, 4)}-${deviceId.slice(4)}`;

/** Empties the form, but keeps the items of an open checkout. */
function startOver(order: Order, facts: Facts): Step {
  const { method, bag, madeFor, latestRequestNumber, draft, allItems } = order;
  const { addressBook, removedAddressIds } = order;
  const { customerId, languageCode, country } = facts;
  const isSameCustomer = madeFor?.customerId === customerId;
  const { skus, cartToken } = bag ? order.values : {};
  const empty: Order = {
    ...noOrder,
    ...(isSameCustomer && { draft, allItems, addressBook, removedAddressIds }),
    bag,
    madeFor: { customerId, languageCode, country },
    latestRequestNumber: latestRequestNumber + 1,
    values: {
      sessionId: sessionIdOf(facts),
      customerId: customerId || undefined,
      languageCode,
      ...{ skus, cartToken },
    },
  };
  return {
    state: isSameCustomer ? selectMethod(empty, method) : empty,
    effects: [{ type: 'clearForm' }, { type: 'readDeviceAddress' }],
  };
}

const and = (effects: readonly OrderEffect[], step: Step): Step => ({
  state: step.state,
  effects: [...effects, ...step.effects],
});

/** Applies the events that have waited for the end of the attempt. "placed" comes first. */
function settle(order: Order, mayBeOrdered: boolean, facts: Facts): Change {
  const { postponed } = order;
  const settled: Order = { ...order, isPlacingOrder: false, postponed: [] };
  const events = [
    ...postponed.filter(({ type }) => type === 'placed'),
    ...postponed.filter(({ type }) => type !== 'placed'),
  ];
  return events.reduce<Change>(
    ({ state: before, effects, draftRequest }, event) => {
      const change = apply(before, event, facts);
      return { ...and(effects, change), draftRequest: change.draftRequest ?? draftRequest };
    },
    // If the order may already exist, its items are removed, so that the customer has to start again from the
    // bag.
    withoutEffects(mayBeOrdered ? leave(settled) : settled),
  );
}
