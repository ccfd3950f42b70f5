import { randomUUID } from 'node:crypto';

import type {
  HostedCardInput,
  PlaceOrderBaseParams,
  PlaceOrderBillingAddress,
} from '../../src/data/commerce/generated';
import { toLanguage } from '../data/texts';
import { ownCart } from './carts';
import type { CommerceState, Customer, Order, OrderLine, PendingOrder } from './commerceState';
import { couponOf } from './draftCoupon';
import { chosenOffer, isComplete } from './draftOrderAnswer';
import { findDraft } from './draftOrders';
import { refusal } from './refusal';
import { rememberCard } from './rememberCard';
import { findVariant } from './shopper';
import { textIn } from './texts';

type Payment = {
  baseParams: PlaceOrderBaseParams;
  card?: HostedCardInput | null;
  billingAddress?: PlaceOrderBillingAddress;
  payment: Order['payment'];
};

const say = (languageCode: string, row: string, value = '') => ({
  userMessage: textIn(languageCode, row).replace('{}', () => value),
});

/** Turns a draft into an order that waits for its payment. The stock doesn't change yet. */
export function prepareOrder(
  state: CommerceState,
  customer: Customer,
  { baseParams, billingAddress, card, payment }: Payment,
): PendingOrder {
  const draft = findDraft(state, baseParams.draftOrderId);
  if (!isComplete(draft)) {
    throw refusal('DraftOrderIsIncomplete', 'The draft order has no shipping address');
  }
  const id = state.nextId();
  const offer = chosenOffer(state, draft);
  return {
    customer,
    draftId: draft.id,
    cartToken: baseParams.cartToken ?? undefined,
    card: card ?? undefined,
    order: {
      id,
      uuid: randomUUID(),
      placedAt: state.shop.clock.now(),
      status: 'received',
      country: draft.country,
      lines: draft.lines,
      shippingAddress: draft.address,
      billingAddress: billingAddress
        ? { ...billingAddress, phoneNumber: billingAddress.phone }
        : draft.address,
      delivery: { name: offer.name, price: offer.price },
      payment,
      coupon: couponOf(draft).code,
    },
  };
}

function takeFromStock({ shop }: CommerceState, lines: readonly OrderLine[], language: string) {
  const missing = lines.filter(
    ({ sku }) =>
      (findVariant(shop, sku)?.variant.stock ?? 0) < lines.filter((one) => one.sku === sku).length,
  );
  if (missing.length > 0) {
    throw refusal('StockAllocationRejected', 'Somebody else was faster', {
      skus: missing.map(({ sku }) => sku),
      ...say(
        language,
        'Just sold out: {}|Vient d’être épuisé : {}|売り切れました：{}|방금 품절되었습니다: {}|刚刚售罄：{}',
        [
          ...new Set(
            missing.map(({ sku }) => findVariant(shop, sku)?.product.name[toLanguage(language)]),
          ),
        ].join(', '),
      ),
    });
  }
  for (const { sku } of lines) {
    const found = findVariant(shop, sku);
    if (found) found.variant.stock -= 1;
  }
}

/**
 * After the payment: reduces the stock, adds the order to the history, and deletes the draft and the cart.
 */
export function completeOrder(state: CommerceState, pending: PendingOrder, language: string) {
  const { order, customer, draftId, cartToken, card } = pending;
  takeFromStock(state, order.lines, language);
  customer.orders.unshift(order);
  state.drafts.delete(draftId);
  // Other payments that were started for this draft must not order the same pieces again.
  for (const [uuid, other] of state.pending) {
    if (other.draftId === draftId) state.pending.delete(uuid);
  }
  // The cart may have got another token since the checkout began.
  const cart = state.carts.get(cartToken ?? '') ?? ownCart(state, customer);
  if (cart) state.carts.delete(cart.token);
  if (card) rememberCard(state, customer, card, order.billingAddress.id);
  return order;
}

/** The number of a test card, or the id of a test payment method, decides the outcome. */
export function checkCard(text: string, language: string): 'accepted' | 'needs authentication' {
  if (/declined|0002$/.test(text)) {
    throw refusal('PaymentDeclined', 'The bank declined the card', {
      publicErrorCode: '40500',
      ...say(
        language,
        'Your bank declined this payment.|Votre banque a refusé ce paiement.|お支払いが承認されませんでした。|은행에서 결제를 거절했습니다.|您的银行拒绝了此付款。',
      ),
    });
  }
  return /authenticat|3220$/.test(text) ? 'needs authentication' : 'accepted';
}
