/*
 * Sends the app's generated GraphQL documents to a test shop, and checks both the answers and what
 * the server has stored. The local `shop` supplies the expected skus, prices and stock, while
 * `server` holds the state that the requests change. A login leaves its token in the session of
 * the shared client, so it has to come before the requests that need a customer. From there a cart
 * token and a draft id are handed on until an order is placed. After each test, the recorded logs
 * are searched for personal data.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import * as documents from '../src/data/commerce/generated';
import { useGetOrderHistoryQuery } from '../src/data/commerce/operations';
import { record } from '../src/platform/record';
import { switches } from '../src/platform/switches.web';
import { getOrderInputCommissionIdsV2 } from '../src/telemetry/affiliate';
import { openUniversalLink } from '../src/telemetry/openUniversalLink';
import { createShop } from './data/createShop';
import { createTestClient, expectAllSent, refusalOf } from './testClient';
import { openTestShop } from './testShop';

// Has the same products as the server's shop, because the seed is the same.
const shop = createShop();
/**
 * One server serves the whole file, yet the stock checks count from the numbers of the seed. They
 * hold only if no order of an earlier test is left in it.
 */
const server = openTestShop();
let commerce: ReturnType<typeof createTestClient>;

beforeAll(() => {
  commerce = createTestClient('appSync');
});
beforeEach(async () => {
  // All tests share one client. Without these two resets, a test could be answered from the cache
  // of the previous one, or still act as its customer.
  await commerce.client.clearStore();
  commerce.session.token = '';
});

// Logs must never contain a customer's name, address, password or card, whatever the answer was.
afterEach(() => {
  const logged = record.all().filter(({ operation }) => operation.startsWith('monitoring.'));
  // An empty list would pass the search below without proving anything, so each test has to cause
  // at least one monitoring record.
  expect(logged.length).toBeGreaterThan(0);
  // The search ignores case, so the first name also finds the email and the password that are
  // built from it. The digits stand at the start of both card numbers used here, and `\b` lets
  // them match only where a number begins.
  expect(JSON.stringify(logged)).not.toMatch(/mina|okafor|tisserands|new street|new-2026|\b41111/i);
  // Emptied so that the length check after the next test counts only that test's own records.
  record.clear();
});

/**
 * The operations name the same variable differently: reading a cart takes `country`, changing its
 * items takes `countryCode`. Hence the two objects.
 */
const place = { country: 'ca', languageCode: 'en' };
const cartPlace = { countryCode: 'ca', languageCode: 'en', shippingTotal: 0 };
const mina = { id: 1001, email: 'mina@korvel.example', password: 'Mina-2026' };
const theo = { email: 'theo@korvel.example', password: 'Theo-2026' };

/** Sizes that are sold to Canada and have a few pieces left. Those at full price come first. */
const pieces = shop.products
  .flatMap((product) => {
    // Each product gives at most one size, the first with two or more pieces. One piece would be
    // too few, because the discount test orders `first` twice.
    const variant = product.variants.find(({ stock }) => stock > 1);
    const isOffered = product.isDisplayed && product.excludedCountries.length === 0;
    const { sale, regular = 0, privateSales = {} } = product.prices.CAD ?? {};
    // A private sale counts as a reduction too. The discount test expects exactly 10 % off for
    // full-price pieces, and another reduction could change that.
    const isReduced = sale !== undefined || Object.keys(privateSales).length > 0;
    if (!variant || !isOffered || product.department !== 'women') return [];
    const { id, code } = product;
    return [{ id, code, sku: variant.sku, stock: variant.stock, isReduced, regular, sale }];
  })
  .sort((one, other) => Number(one.isReduced) - Number(other.isReduced));
const [first, second, third] = pieces;
/** With 10 % off, its price has cents. */
const oddlyPriced = pieces.find(({ isReduced, regular }) => !isReduced && regular % 10 !== 0);
/**
 * Without a sale price, `sale` takes the regular one and the piece does not match. At a regular
 * price of 100, a sale price of 79 matches and 80 does not. So the reduction is above 20 %, well
 * over the 10 % of the discount code.
 */
const reduced = pieces.find(({ regular, sale = regular }) => sale < regular * 0.8);
// Stops the whole file at once if the seed no longer offers these pieces. It also narrows the
// types, so the tests can use the five constants without a fallback.
if (!first || !second || !third || !oddlyPriced || !reduced) {
  throw new Error('The shop has too few products');
}

/**
 * Besides returning the customer, this changes the shared session: requests after it are sent with
 * the new token, until a test empties or replaces it. The returned object has the variables that
 * the wishlist, order and loyalty requests take, so tests spread it into them.
 */
async function login({ email, password }: { email: string; password: string } = mina) {
  const { doLogin } = await commerce.ask(documents.LoginDocument, { email, password });
  commerce.session.token = doLogin?.token ?? '';
  return { customerId: doLogin?.customerId ?? 0, languageCode: 'en', countryCode: 'ca' };
}

/**
 * Asking for a cart without a token yields one with a token, and only then can items be added
 * under it. With no skus, the cart stays as the server gave it. The token is what the later steps
 * need, so it is all that is returned.
 */
async function openCart(skus: string[] = []) {
  const { getCart } = await commerce.ask(documents.GetCartDocument, { ...place, shippingTotal: 0 });
  const token = getCart?.token ?? '';
  if (skus.length > 0) {
    await commerce.ask(documents.AddItemsToCartDocument, { ...cartPlace, token, skus });
  }
  return token;
}

/**
 * Keeps the order and any repeated skus, because the tests compare whole lists. It reads carts and
 * wishlists alike. A null list gives undefined, which equals none of the expected arrays.
 */
const skusOf = (list: { items: ({ size: { sku: string } } | null)[] } | null | undefined) =>
  list?.items.map((item) => item?.size.sku);

const readCart = async (token: string) =>
  (await commerce.ask(documents.GetCartDocument, { ...place, token, shippingTotal: 0 })).getCart;

/**
 * Asks the server, because `shop` keeps the numbers of the seed whatever is sold. Tests compare
 * the two: after an order of one piece, the answer must be `first.stock - 1`.
 */
const stockOf = async ({ code, sku }: { code: string; sku: string }) => {
  const { getProductStock } = await commerce.ask(documents.GetProductStockDocument, {
    productCode: code,
  });
  return getProductStock?.stockBySize?.find((one) => one.sku === sku)?.stock;
};

it('adds, moves and deletes items of the cart and the wishlist', async () => {
  const { ask } = commerce;
  const customer = await login(theo);
  const token = await openCart([first.sku, second.sku]);
  const cart = await readCart(token);
  expect(skusOf(cart)).toEqual([first.sku, second.sku]);
  expect(cart?.total).toBe(
    cart?.items.reduce((sum, item) => {
      // The operator is `||`, so a sale price of 0 or null falls back to the regular price. With a
      // sale price of 80 on the first item and only a regular 150 on the second, the expected
      // total is 230.
      const { sale, regular } = item?.price ?? { sale: 0, regular: 0 };
      return sum + (sale || regular);
    }, 0),
  );

  // The same variables serve both directions, because each move needs the customer for the
  // wishlist and the token for the cart.
  const move = { ...customer, skus: [first.sku], cartToken: token };
  const { moveItemsFromCartToWishList: wishes } = await ask(
    documents.MoveItemsFromCartToWishListDocument,
    move,
  );
  expect(skusOf(wishes)).toEqual([first.sku]);
  expect(skusOf(await readCart(token))).toEqual([second.sku]);

  await ask(documents.MoveItemsFromWishListToCartDocument, move);
  // An item that returns from the wishlist goes to the end of the cart, so the order is now
  // reversed.
  expect(skusOf(await readCart(token))).toEqual([second.sku, first.sku]);

  const change = { ...cartPlace, token, skus: [second.sku] };
  await ask(documents.DeleteItemsFromCartDocument, change);
  expect(skusOf(await readCart(token))).toEqual([first.sku]);

  const wish = { ...customer, skus: [third.sku] };
  await ask(documents.AddToWishlistDocument, wish);
  const { getWishList } = await ask(documents.GetWishListDocument, { ...customer, country: 'ca' });
  expect(skusOf(getWishList)).toEqual([third.sku]);
  // Adding is not repeatable: a second request for the same sku is refused instead of being
  // ignored. The same holds for deleting, two lines below.
  expect(await refusalOf(ask(documents.AddToWishlistDocument, wish))).toBe('ProductInWishlist');
  await ask(documents.DeleteItemsFromWishListDocument, wish);
  expect(await refusalOf(ask(documents.DeleteItemsFromWishListDocument, wish))).toBe('NotFound');
  // The third piece has just left the wishlist, so there is nothing to move. The cart is read
  // again afterwards, since a refused move must not put the item there.
  const unwished = { ...move, skus: [third.sku] };
  expect(await refusalOf(ask(documents.MoveItemsFromWishListToCartDocument, unwished))).toBe(
    'NotFound',
  );
  expect(skusOf(await readCart(token))).toEqual([first.sku]);

  // One piece more than the stock: with a stock of 3, the sku is sent four times. The cart no
  // longer holds this sku, so the request goes over the limit by itself.
  const many = { ...cartPlace, token, skus: Array(second.stock + 1).fill(second.sku) };
  expect(await refusalOf(ask(documents.AddItemsToCartDocument, many))).toBe('ProductOutOfStock');
  const lost = { ...change, token: 'somebody-else' };
  expect(await refusalOf(ask(documents.AddItemsToCartDocument, lost))).toBe('NotFound');
});

it.each(['kept', 'changed'] as const)(
  'merges the carts of guest and customer at the login, with the token %s',
  async (cartTokenAtLogin) => {
    // Decides whether the joined cart keeps the guest's token or gets another one. The app has to
    // cope with both, so the test runs once for each.
    await server.set({ cartTokenAtLogin });
    const bagOf = async (token: string | null, customerId?: number) => {
      const variables = { ...place, token, customerId, shippingTotal: 0 };
      return (await commerce.ask(documents.GetCartDocument, variables)).getCart;
    };
    const { customerId } = await login();
    const before = await bagOf(await openCart([first.sku]), customerId);

    // Without a session token, the next requests are those of a guest. The customer's cart stays
    // on the server with its one item.
    commerce.session.token = '';
    const guests = await openCart([second.sku]);
    // Knowing the token of a customer's cart is not enough: a guest who sends it gets no items.
    expect((await bagOf(before?.token ?? ''))?.items).toEqual([]);

    await login();
    // This request has the guest's cart token together with the customer's id. The answer must
    // hold both carts, the customer's items first and the guest's after them.
    const joined = await bagOf(guests, customerId);
    expect(skusOf(joined)).toEqual([first.sku, second.sku]);
    expect(joined?.token === guests).toBe(cartTokenAtLogin === 'kept');
    // The customer's id alone, with no token, must find the same joined cart, as on another
    // device.
    expect(skusOf(await bagOf(null, customerId))).toEqual([first.sku, second.sku]);
    expect((await server.customer(mina.email)).bag).toEqual([first.sku, second.sku]);
  },
);

/**
 * QC is one of the two provinces with both gst and pst in taxRates, the two amounts that the order
 * test adds up.
 */
const shippingAddress = {
  id: 1,
  firstName: 'Mina',
  lastName: 'Okafor',
  address: '410 Rue des Tisserands',
  city: 'Montréal',
  postalCode: 'H2Y 1S1',
  stateCode: 'QC',
  countryCode: 'CA',
};

/**
 * Fills a cart and drafts an order for the same skus. The draft request gets the skus themselves,
 * while the cart token goes only into `baseParams`, which a payment request needs later. Tests log
 * in before they call this.
 */
async function openDraft(skus: string[]) {
  const cartToken = await openCart(skus);
  const { draftOrder } = await commerce.ask(documents.DraftOrderDocument, {
    draftOrderInput: { skus, shippingAddress, languageCode: 'en', countryCode: 'ca' },
  });
  const draftOrderId = draftOrder?.id ?? '';
  return {
    draftOrder,
    baseParams: { cartToken, draftOrderId, languageCode: 'en', sessionId: 'x' },
  };
}

/**
 * The number begins with the digits that the log search after each test looks for, so a logged
 * card would fail the test.
 */
const creditCard = {
  cardHolderName: 'Mina Okafor',
  cardNumber: '4111110000004242',
  expiryMonth: '04',
  expiryYear: '2030',
};

it('turns a draft into an order, and returns its items to the stock when it is cancelled', async () => {
  const { ask } = commerce;
  const { customerId, languageCode } = await login();
  const { baseParams, draftOrder } = await openDraft([first.sku]);
  const update = {
    id: baseParams.draftOrderId,
    shippingAddress,
    languageCode,
    selectedShippingKeyName: 'express',
    coupon: 'WELCOME10',
  };
  const { updateOrder } = await ask(documents.UpdateOrderDocument, update);
  expect(updateOrder?.shipping.selectedOfferKeyName).toBe('express');
  expect(updateOrder?.coupon?.applied).toBe(true);
  // The fallback is Infinity so that a missing draft price fails the test: no number is greater.
  expect(updateOrder?.prices.shipping).toBeGreaterThan(draftOrder?.prices.shipping ?? Infinity);

  const order = { baseParams, billingAddress: shippingAddress };
  const declined = { ...order, creditCard: { ...creditCard, cardNumber: '4111110000000002' } };
  // Within this test, this function hides the outer `place` object. It takes the whole input, so
  // that the same draft can be tried with several cards.
  const place = (input: documents.PlaceOrderCreditInput) =>
    ask(documents.PlaceOrderCreditDocument, { placeOrderCreditRequestParam: input });
  // A declined card must leave the draft as it is, because the next payment uses the same cart and
  // draft id.
  expect(await refusalOf(place(declined))).toBe('PaymentDeclined');
  const savedCards = async () =>
    (await ask(documents.GetSavedCardsDocument, { customerId })).getSavedCards ?? [];
  // The customer may already have cards, so they are counted before the payment and the test
  // expects one more, not a fixed number.
  const cardCount = (await savedCards()).length;
  const newCard = { ...creditCard, saveCard: true };
  const { placeOrderCredit } = await place({ ...order, creditCard: newCard });
  const placed = placeOrderCredit?.successResponse?.order;
  expect(placed?.totals.total).toBe(updateOrder?.prices.total);
  expect(await stockOf(first)).toBe(first.stock - 1);
  expect(await savedCards()).toHaveLength(cardCount + 1);
  // The order has deleted the cart. The app still sends the old token, and gets a new cart.
  const nextCart = await readCart(baseParams.cartToken);
  expect(nextCart).toMatchObject({ items: [] });
  expect(nextCart?.token).not.toBe(baseParams.cartToken);
  // The draft is used up by its order. Sending the same payment again is refused, so it cannot
  // create a second order.
  expect(await refusalOf(place({ ...order, creditCard }))).toBe('DraftOrderNotFound');

  const orderId = placed?.id ?? '';
  const { getOrder } = await ask(documents.GetOrderDocument, { customerId, languageCode, orderId });
  expect(getOrder).toMatchObject({ status: 'received', items: [{ sku: first.sku }] });
  const { totals, taxes } = getOrder?.payment ?? {};
  // A tax that the order does not have counts as 0.
  const tax = (taxes?.gst?.amountValue ?? 0) + (taxes?.pst?.amountValue ?? 0);
  // toBeCloseTo allows a difference below 0.005, which absorbs the rounding errors of adding
  // decimal numbers.
  expect((totals?.subtotal ?? 0) + (totals?.shipping ?? 0) + tax).toBeCloseTo(totals?.total ?? 0);
  expect(getOrder?.items[0]?.displayPrice).toBe(totals?.subtotalFormatted);
  const reason = { customerId, orderId, languageCode, reasonId: 751 };
  await ask(documents.PutOrderOnHoldByIdDocument, {
    ...reason,
    comment: 'A larger size, please',
    translatedReasonText: 'Add items',
  });
  // The text "accepted" is what refusalOf gives for a request that was not refused. So an order
  // that has been put on hold can still be cancelled.
  expect(await refusalOf(ask(documents.CancelOrderByIdDocument, reason))).toBe('accepted');
  // This operation takes the order's id as a number, whereas GetOrder above takes it as a string.
  const { getOrderDetails } = await ask(documents.GetOrderDetailsDocument, {
    customerId,
    languageCode,
    orderId: Number(orderId),
  });
  expect(getOrderDetails?.status).toBe('cancelled');
  expect(await stockOf(first)).toBe(first.stock);
});

/**
 * Rounds to cents after adding, so that sums can be compared with toBe. For example, 0.1 + 0.2
 * gives 0.30000000000000004, which becomes 0.3. Null and undefined count as 0.
 */
const sumOf = (amounts: (number | null | undefined)[]) =>
  Number(amounts.reduce<number>((sum, amount) => sum + (amount ?? 0), 0).toFixed(2));

// In taxRule, taxes are added for ca and us, while the result for other countries depends on their
// currency. Totals have to add up in each case.
it.each(['ca', 'us', 'fr', 'gb', 'jp'])(
  'a discount code gives the same prices in the checkout and in the order: %s',
  async (country) => {
    const { ask } = commerce;
    const { customerId, languageCode } = await login(theo);
    // Four items that can break the sums in different ways: the same sku twice, one with a large
    // reduction of its own, and one whose price gets cents from the discount, as 145 becomes
    // 130.50.
    const skus = [first.sku, first.sku, reduced.sku, oddlyPriced.sku];
    const cartToken = await openCart(skus);
    const address = { ...shippingAddress, countryCode: country };
    const { draftOrder } = await ask(documents.DraftOrderDocument, {
      draftOrderInput: { skus, languageCode, coupon: 'WELCOME10', shippingAddress: address },
    });
    const prices = draftOrder?.prices;
    const drafted = draftOrder?.subOrders?.flatMap(({ items }) => items) ?? [];
    // The two pieces of `first` share a key, so the map has one entry for both. That loses nothing
    // as long as equal skus get equal discounts, which the check of the stored order confirms
    // further down.
    const offOf = new Map(drafted.map(({ sku, prices: own }) => [sku, own.discountPercentage]));
    expect([first, oddlyPriced].map(({ sku }) => offOf.get(sku))).toEqual([10, 10]);
    // A piece that is already reduced by more than 20 % must not fall back to the 10 % of the
    // code.
    expect(offOf.get(reduced.sku)).toBeGreaterThan(10);
    // The amounts of the items must add up to the totals exactly. Rounding only the total, and not
    // each item, could leave them a cent apart.
    expect(sumOf(drafted.map((item) => item.prices.subTotal))).toBe(prices?.subTotal);
    expect(sumOf(drafted.map((item) => item.prices.discount))).toBe(prices?.discount);
    expect(sumOf([prices?.subTotal, prices?.shipping, prices?.tax])).toBe(prices?.total);

    const draftOrderId = draftOrder?.id ?? '';
    const baseParams = { cartToken, draftOrderId, languageCode, sessionId: 'x' };
    const { placeOrderCredit } = await ask(documents.PlaceOrderCreditDocument, {
      placeOrderCreditRequestParam: { baseParams, billingAddress: address, creditCard },
    });
    const placed = placeOrderCredit?.successResponse?.order;
    const paid = drafted.map((item) => item.prices.subTotalFormatted);
    const confirmed = placed?.subOrders?.flatMap(({ items }) => items) ?? [];
    expect(confirmed.map(({ displayPriceFormatted }) => displayPriceFormatted)).toEqual(paid);
    expect(placed?.totals).toMatchObject({ subTotal: prices?.subTotal, total: prices?.total });

    const orderId = placed?.id ?? '';
    const { getOrder } = await ask(documents.GetOrderDocument, {
      customerId,
      languageCode,
      orderId,
    });
    // The draft lists items by sub-order, but the stored order lists them as they were requested,
    // so the prices are compared sorted. `sort` changes `paid` itself, which is why the comparison
    // with the confirmed items has to come first.
    expect(getOrder?.items.map(({ displayPrice }) => displayPrice).sort()).toEqual(paid.sort());
    expect(getOrder?.items.map(({ sku, discountRate }) => [sku, discountRate])).toEqual(
      skus.map((sku) => [sku, offOf.get(sku)]),
    );
    expect(getOrder?.payment?.totals).toMatchObject({
      subtotalFormatted: prices?.subTotalFormatted,
      total: prices?.total,
    });
  },
);

it('stores an order even if its answer is lost, and can answer later requests first', async () => {
  const { ask } = commerce;
  const { languageCode } = await login();
  const { baseParams } = await openDraft([first.sku]);
  const id = baseParams.draftOrderId;
  // Keeps back the answer to the first update, so that a later update can overtake it.
  await server.answerNext({ operation: 'UpdateOrder', held: 'answer' });
  const towns: string[] = [];
  const moveTo = async (city: string) => {
    const variables = { id, languageCode, shippingAddress: { ...shippingAddress, city } };
    await commerce.client.mutate({ mutation: documents.UpdateOrderDocument, variables });
    towns.push(city);
  };
  // Not awaited here, because the answer arrives only after the release below. Awaiting it would
  // block the test.
  const slow = moveTo('Laval');
  // The second update may start only when the server has the first. Otherwise the order of arrival
  // would be open, and so would the city that is stored in the end.
  await waitFor(async () => expect(await server.requests('UpdateOrder')).toHaveLength(1));
  await moveTo('Québec');
  await server.release('UpdateOrder');
  await slow;
  // Towns are added when their answers arrive, so the list shows the order of answers: the second
  // request was answered first.
  expect(towns).toEqual(['Québec', 'Laval']);

  // The server carries out the payment but sends no answer. The app sees a failure although the
  // order exists.
  await server.answerNext({ operation: 'PlaceOrderCredit', done: true, noAnswer: true });
  const input = { baseParams, billingAddress: shippingAddress, creditCard };
  await expect(
    ask(documents.PlaceOrderCreditDocument, { placeOrderCreditRequestParam: input }),
  ).rejects.toThrow();
  const { orders } = await server.customer(mina.email);
  // A list with one element matches only one order. Its city is that of the later update, although
  // the answer to the earlier one came last.
  expect(orders).toMatchObject([{ skus: [first.sku], shippingAddress: { city: 'Québec' } }]);
});

it('applies the automatic code until the customer enters a valid one, and can answer without the order', async () => {
  const { ask } = commerce;
  const { languageCode } = await login();
  // Set before the draft is opened, since the draft must already contain the automatic code and
  // the notice.
  await server.set({
    automaticCode: 'WELCOME10',
    importantNotice: 'Parcels are late',
    degradedSuccess: 'without order',
  });
  const { baseParams, draftOrder } = await openDraft([first.sku]);
  expect(draftOrder).toMatchObject({
    coupon: { applied: true, isAutoApply: true },
    importantNotice: { message: 'Parcels are late' },
  });
  const withCode = async (coupon: string) => {
    const change = { id: baseParams.draftOrderId, languageCode, shippingAddress, coupon };
    return (await ask(documents.UpdateOrderDocument, change)).updateOrder;
  };
  const own = await withCode('ATELIER20');
  expect(own?.coupon).toMatchObject({ applied: true, isAutoApply: false, unappliedReason: null });
  // This code takes off twice as much as the automatic one: at a price of 150, that is 30 instead
  // of 15.
  expect(own?.prices.discount).toBeCloseTo(2 * (draftOrder?.prices.discount ?? 0));
  // An invalid code does not leave the customer without a discount. The automatic code comes back,
  // and the reason tells why the entered one was not applied.
  expect((await withCode('NOBODY5'))?.coupon).toMatchObject({
    applied: true,
    isAutoApply: true,
    unappliedReason: expect.any(String),
  });

  // The order must keep the price that the draft has shown, even if the automatic code ends now.
  await server.set({ automaticCode: null });
  const input = { baseParams, billingAddress: shippingAddress, creditCard };
  const { placeOrderCredit } = await ask(documents.PlaceOrderCreditDocument, {
    placeOrderCreditRequestParam: input,
  });
  // Here the payment has succeeded although `order` is null. That is why the stored order is read
  // from the server next.
  expect(placeOrderCredit?.successResponse).toMatchObject({
    status: 'degradedSuccess',
    order: null,
  });
  expect((await server.customer(mina.email)).orders).toMatchObject([{ coupon: 'WELCOME10' }]);
});

it.each(['PayPal', 'Klarna', 'Alipay', 'Apple Pay', 'card authentication'])(
  'finishes an order after a confirmed payment with %s',
  async (way) => {
    const { ask } = commerce;
    await login();
    const { baseParams } = await openDraft([first.sku]);
    // With this id, Klarna, Apple Pay and the card stop at a pending order, which still has to be
    // confirmed. The last test pays with another id and gets the finished order at once.
    const stripe = { paymentMethodId: 'pm_authenticate' };
    // Each way returns the id of the pending order in a different part of its answer: a redirect,
    // a form to post, an action to take or a success with data. The function hides this, so the
    // steps after it are the same for all five.
    const start = async () => {
      if (way === 'PayPal') {
        const variables = { placeOrderPayPalRequestParam: { baseParams } };
        const { placeOrderPayPal } = await ask(documents.PlaceOrderPayPalDocument, variables);
        return placeOrderPayPal?.redirectResponse?.orderUuid;
      }
      if (way === 'Klarna') {
        const variables = { placeOrderKlarnaRequestParam: { baseParams, stripe } };
        const { placeOrderKlarna } = await ask(documents.PlaceOrderKlarnaDocument, variables);
        return placeOrderKlarna?.requiresPostResponse?.data?.orderUuid;
      }
      if (way === 'Alipay') {
        const variables = { placeOrderAlipayRequestParam: { baseParams } };
        const { placeOrderAlipay } = await ask(documents.PlaceOrderAlipayDocument, variables);
        return placeOrderAlipay?.redirectResponse?.data?.orderUuid;
      }
      const input = { baseParams, billingAddress: shippingAddress, stripe };
      if (way === 'Apple Pay') {
        const variables = { placeOrderApplePayRequestParam: input };
        const { placeOrderApplePay } = await ask(documents.PlaceOrderApplePayDocument, variables);
        return placeOrderApplePay?.successResponse?.data?.orderUuid;
      }
      const variables = { placeOrderCreditRequestParam: input };
      const { placeOrderCredit } = await ask(documents.PlaceOrderCreditDocument, variables);
      return placeOrderCredit?.requiresActionResponse?.data?.orderUuid;
    };
    // Starts the payment twice from the same draft, like a customer who leaves the payment page
    // and tries again. Only the second attempt is confirmed.
    const abandoned = (await start()) ?? '';
    const uuid = (await start()) ?? '';
    // Pending orders take nothing from the stock. The piece is taken at the confirmation, and only
    // once despite two attempts.
    expect(await stockOf(first)).toBe(first.stock);

    const confirmation = { isSuccess: true, languageCode: 'en', paymentMethod: 'x' };
    const confirm = (orderUuid: string) =>
      ask(documents.ConfirmOrderDocument, {
        confirmOrderRequestParam: { baseParams: { ...confirmation, uuid: orderUuid } },
      });
    const { confirmOrder } = await confirm(uuid);
    expect(confirmOrder?.successResponse?.order?.uuid).toBe(uuid);
    expect(await stockOf(first)).toBe(first.stock - 1);
    expect(await refusalOf(confirm(uuid))).toBe('PendingOrderNotFound');
    // Confirming one attempt also ends the other, so a draft cannot become two orders.
    expect(await refusalOf(confirm(abandoned))).toBe('PendingOrderNotFound');
  },
);

it('an order names the affiliate if its link was opened in the last 30 days', async () => {
  await login();
  await openUniversalLink('/en-ca/women?siteID=partner-7');
  const affiliateAfter = async (days: number) => {
    // The value is in milliseconds: one day is 24 × 3,600,000 = 86,400,000. The calls with 29 and
    // 31 days lie on both sides of the limit of 30.
    switches.set({ clockAhead: days * 24 * 3_600_000 });
    const { baseParams: order } = await openDraft([first.sku]);
    const baseParams = { ...(await getOrderInputCommissionIdsV2()), ...order };
    await commerce.ask(documents.PlaceOrderPayPalDocument, {
      placeOrderPayPalRequestParam: { baseParams },
    });
    // Looks at the last request as the server received it, because the test is about what the app
    // sends and not about the answer.
    return (await server.requests('PlaceOrderPayPal')).at(-1)?.variables;
  };
  const adTracking = { rakuten: { siteId: 'partner-7', timeEntered: expect.any(String) } };
  expect(await affiliateAfter(29)).toMatchObject({
    placeOrderPayPalRequestParam: { baseParams: { adTracking } },
  });
  // Searches the whole request as text, so the expired affiliate may not appear under another
  // field either.
  expect(JSON.stringify(await affiliateAfter(31))).not.toContain('partner-7');
  // The switch is shared by the whole file. Left at 31 days, it would move the clock for the tests
  // that follow.
  switches.set({ clockAhead: 0 });
});

it('lists all orders page by page, and accepts each return only once', async () => {
  const { ask } = commerce;
  const { customerId, languageCode } = await login();
  const variables = { customerId, languageCode };
  const { result, unmount } = renderHook(() => useGetOrderHistoryQuery({ variables }));
  const shown = () => result.current.data?.getOrderHistory;
  await waitFor(() => expect(shown()).toBeDefined());
  // Page 1 comes with the hook, so loading starts at 2. Waiting for `meta.page` makes sure that
  // one page has been merged before the next is requested.
  for (let page = 2; page <= (shown()?.meta.totalPages ?? 0); page += 1) {
    await act(() => result.current.fetchMore({ variables: { page } }));
    await waitFor(() => expect(shown()?.meta.page).toBe(page));
  }
  const orders = shown()?.collection ?? [];
  // The collection must contain all pages joined. If a new page replaced the earlier ones, the
  // list would be shorter than the total.
  expect(orders).toHaveLength(shown()?.meta.total ?? 0);
  unmount();
  expect(new Set(orders.map(({ status }) => status))).toEqual(
    new Set(
      'Placed received approved processing paid ready_to_pick shipped hold cancelled returned returnProcessed'.split(
        ' ',
      ),
    ),
  );

  const shipped = orders.find(({ status }) => status === 'shipped');
  const orderId = shipped?.orderId ?? '';
  // Reads the lines that can still be returned from one order. It is called before and after the
  // return, to show that the line disappears.
  const readLines = async () => {
    const question = { languageCode, orderId };
    const { getReturnableItems } = await ask(documents.GetReturnableItemsDocument, question);
    return getReturnableItems?.collection
      .find((order) => order.orderId === orderId)
      ?.items.filter(({ isReturnable }) => isReturnable);
  };
  const [line] = (await readLines()) ?? [];
  const request = {
    customerId,
    addressId: mina.id * 10,
    items: [{ id: line?.id ?? 0, sku: line?.sku ?? '', originalOrderId: orderId, reasonId: 1181 }],
  };
  // The same line twice in one request is refused as a whole. The single request after it is
  // accepted, so the refused one has not used up the line.
  const twice = { ...request, items: [...request.items, ...request.items] };
  expect(await refusalOf(ask(documents.ReturnItemsByOrderIdDocument, twice))).toBe('BadRequest');
  const { returnItemsByOrderId: accepted } = await ask(
    documents.ReturnItemsByOrderIdDocument,
    request,
  );
  expect(accepted?.isFreeShipping).toBe(true);
  expect(await readLines()).not.toContainEqual(expect.objectContaining({ sku: line?.sku }));
  expect(await refusalOf(ask(documents.ReturnItemsByOrderIdDocument, request))).toBe('BadRequest');

  const { getReturns } = await ask(documents.GetReturnsDocument, variables);
  expect(getReturns?.collection.map(({ status }) => status)).toEqual(
    expect.arrayContaining(['created', 'processed', 'refunded', 'refundedPartially']),
  );
  const { getReturn } = await ask(documents.GetReturnDocument, {
    ...variables,
    returnAuthorization: accepted?.authorizationNumber ?? '',
  });
  expect(getReturn?.details?.[0]?.items).toMatchObject([{ sku: line?.sku }]);
});

it('a session can expire or end, and gives no access to other customers', async () => {
  const { ask, session } = commerce;
  const account = {
    email: 'new@korvel.example',
    password: 'New-2026',
    confirmPassword: 'New-2026',
    gender: 'men',
    languageCode: 'en',
  };
  const { createAccount } = await ask(documents.RegisterDocument, account);
  expect(await refusalOf(ask(documents.RegisterDocument, account))).toBe('Conflict');
  const wrong = { email: account.email, password: 'wrong' };
  expect(await refusalOf(ask(documents.LoginDocument, wrong))).toBe('NotFound');

  const { customerId } = await login(account);
  expect(customerId).toBe(createAccount?.customerId);
  // Turns both outcomes into a text, so that they can be compared in the same way. It reads the
  // message of the error, which tells a damaged token from an ended session.
  const messageOf = (id: number) =>
    ask(documents.GetCustomerDocument, { customerId: id }).then(
      () => 'accepted',
      ({ message }: Error) => message,
    );
  expect(await messageOf(customerId)).toBe('accepted');
  expect(await messageOf(mina.id)).toBe('Forbidden request');

  const { token } = session;
  // Replaces the last four characters and keeps the length, so the token looks right but is no
  // longer valid.
  session.token = `${token.slice(0, -4)}AAAA`;
  expect(await messageOf(customerId)).toBe('Invalid access token in header');
  // The real token has to be back before the clock moves. With the damaged one, the test would see
  // the wrong error and prove nothing about expiry.
  session.token = token;
  await server.setClock(Date.now() + 40 * 24 * 60 * 60 * 1000);
  expect(await messageOf(customerId)).toBe('Session not found');

  // The server's clock is still 40 days ahead. The new session counts from that time, so it is the
  // logout, and not its age, that ends it.
  await login(account);
  await ask(documents.LogoutDocument, { token: session.token });
  expect(await messageOf(customerId)).toBe('Session not found');
  await login(account);
  expect(await messageOf(customerId)).toBe('accepted');
});

it('names the mistake in a request', async () => {
  // The cast gets a wrong type past the compiler, so that the request reaches the check under
  // test. The error must name the variable.
  const wrong = { customerId: 'x' as never };
  await expect(commerce.ask(documents.GetCustomerDocument, wrong)).rejects.toThrow('$customerId');
});

it('keeps a single default address, and removes deleted addresses', async () => {
  const { ask } = commerce;
  const { customerId } = await login();
  const read = async () =>
    (await ask(documents.GetCustomerDocument, { customerId })).getCustomer?.listAddress?.collection;
  const before = (await read())?.length ?? 0;
  const address = {
    firstName: 'Mina',
    lastName: 'Okafor',
    address1: '1 New Street',
    city: 'Toronto',
    stateCode: 'ON',
    postCode: 'M5V 1A1',
    countryCode: 'CA',
    defaultShipping: true,
  };
  const { createAddress } = await ask(documents.CreateAddressDocument, { customerId, address });
  const addressId = createAddress?.id ?? 0;
  const addressParam = { ...address, city: 'Ottawa' };
  await ask(documents.UpdateAddressDocument, { customerId, addressId, addressParam });
  // The new address was created and changed as the default. The list may contain just this one, so
  // any earlier default must have lost its mark.
  const defaults = (await read())?.filter((one) => one?.defaultShipping);
  expect(defaults).toMatchObject([{ id: addressId, city: 'Ottawa' }]);
  await ask(documents.DeleteAddressDocument, { customerId, addressId });
  expect(await read()).toHaveLength(before);
});

it('later requests do not change the answers that open screens show', async () => {
  const { ask, hold, expectHeld } = commerce;
  const { customerId, languageCode } = await login();
  const own = { customerId, languageCode };
  const { getOrderHistory } = await ask(documents.GetOrderHistoryDocument, own);
  // Asks for each order of the history in two ways, by `id` and by `orderId`. Both answers
  // describe the same order, so one might change what the other shows.
  for (const { id, orderId } of getOrderHistory?.collection ?? []) {
    await hold(documents.GetOrderDetailsDocument, { ...own, orderId: id });
    await hold(documents.GetOrderDocument, { ...own, orderId });
  }
  for (const { id } of shop.products.slice(0, 8)) {
    await hold(documents.GetProductSizeChartDocument, { ...place, id });
  }
  const home = { countryCode: 'ca', languageCode, gender: 'women' };
  await hold(documents.GetProductsDocument, { country: 'ca', language: 'en', gender: 'women' });
  await hold(documents.GetHomeWidgetsDocument, home);
  await hold(documents.GetProductWidgetsDocument, { ...place, productId: first.id });
  // Has to come after all the requests, since each of them could have changed an answer held
  // earlier.
  expectHeld();
});

it('answers all other operations of the app', async () => {
  const { ask } = commerce;
  const customer = await login();
  const { customerId, languageCode } = customer;
  const ofProduct = { ...place, productId: first.id };

  const { getProducts } = await ask(documents.GetProductsDocument, {
    country: 'ca',
    language: 'en',
    gender: 'women',
    page: 2,
  });
  expect(getProducts?.meta).toMatchObject({ page: 2, previousPage: 1, nextPage: 3, count: 54 });

  // Merges the answers into one object by the names of their top fields, so one check can cover
  // them all. Some requests change the country to get what is checked: br for the message about
  // duties, JP for the link that looks up a postal code.
  const answers: Record<string, unknown> = {
    ...(await ask(documents.GetProductCarouselDocument, ofProduct)),
    ...(await ask(documents.GetProductWidgetsDocument, ofProduct)),
    ...(await ask(documents.GetProductShippingDutiesDocument, { ...ofProduct, country: 'br' })),
    ...(await ask(documents.GetProductSizeChartDocument, { ...place, id: first.id })),
    ...(await ask(documents.GetSearchSuggestionDocument, {
      country: 'ca',
      language: 'fr',
      gender: 'men',
    })),
    ...(await ask(documents.GetSalesInfoDocument, {})),
    ...(await ask(documents.GetMaintenanceStatusDocument, {})),
    ...(await ask(documents.GetCountryStatesDocument, place)),
    ...(await ask(documents.GetCheckoutPageLayoutDocument, { countryCode: 'JP', languageCode })),
    ...(await ask(documents.GetPaymentMethodsDocument, { country: 'US' })),
    ...(await ask(documents.GetOrdersDocument, customer)),
    ...(await ask(documents.GetReturnMethodsDocument, {
      ...customer,
      currencyCode: 'CAD',
      orderDate: '2026-12-01',
    })),
    ...(await ask(documents.GetLoyaltyProfileDocument, customer)),
    ...(await ask(documents.GetLoyaltyProfileV2Document, customer)),
    ...(await ask(documents.GetLoyaltyPointsHistoryDocument, customer)),
    ...(await ask(documents.GetLoyaltyStaticContentDocument, customer)),
  };
  expect(answers).toMatchObject({
    getProductCarousel: { products: expect.any(Array) },
    getProductWidgets: [{ name: 'othersHaveViewed' }, { name: 'moreFromDesigner' }],
    getProductDetail: { showShippingDutiesMessage: true },
    getProductSizeChart: { sizeSystem: expect.any(Object) },
    getSearchSuggestion: { brandsNames: expect.any(Array), categoryNames: expect.any(Array) },
    getSalesInfo: { salesEnabled: true },
    getMaintenanceStatus: { status: false },
    getCountryStates: expect.arrayContaining([expect.objectContaining({ code: 'CA' })]),
    getCheckoutPageLayout: {
      addressForm: expect.arrayContaining([
        expect.objectContaining({ type: 'postalCodeLookupLink' }),
      ]),
    },
    getPaymentMethods: expect.arrayContaining([expect.objectContaining({ name: 'credit' })]),
    getOrders: { meta: { count: 10 } },
    getReturnMethods: expect.arrayContaining([expect.objectContaining({ title: 'By post' })]),
    getLoyaltyProfile: { levelId: '2' },
    getLoyaltyProfileV2: { programType: 'korvel-plus' },
    getLoyaltyPointsHistory: { history: expect.any(Array) },
    getStaticContent: { loyalty: { detailsOfService: expect.any(Array) } },
  });

  const home = { countryCode: 'ca', languageCode, gender: 'women' };
  const { getHomeWidgets } = await ask(documents.GetHomeWidgetsDocument, home);
  expect(new Set(getHomeWidgets?.homeWidgets.map(({ __typename }) => __typename)).size).toBe(6);
  const viewed = { ...place, gender: 'women', recentlyViewedProductsIds: [second.id] };
  // The answer uses the same field as the request before it, so it is renamed here and checked
  // separately.
  const { getHomeWidgets: recent } = await ask(documents.GetRecentViewedProductsDocument, viewed);
  const widget = recent?.homeWidgets.find(({ __typename }) => __typename === 'HomeWidgetRecent');
  expect(widget).toMatchObject({ collection: [{ id: second.id }] });

  const { getSavedCards } = await ask(documents.GetSavedCardsDocument, { customerId });
  const savedCardId = getSavedCards?.[0]?.id ?? '';
  await ask(documents.DeleteSavedCardDocument, { savedCardId });
  // Deleting the card a second time must be refused, which shows that the first request really
  // removed it.
  expect(await refusalOf(ask(documents.DeleteSavedCardDocument, { savedCardId }))).toBe('NotFound');

  const { baseParams } = await openDraft([second.sku]);
  const { placeOrderApplePay } = await ask(documents.PlaceOrderApplePayDocument, {
    placeOrderApplePayRequestParam: {
      baseParams,
      billingAddress: shippingAddress,
      stripe: { paymentMethodId: 'pm_sheet' },
    },
  });
  expect(placeOrderApplePay?.successResponse?.order?.payment?.method).toBe('applePay');
  // The answers to this request and the next are not examined. It is enough that neither is
  // refused.
  await ask(documents.SetPreferencesDocument, { preferences: { gender: 'men' } });
  await ask(documents.ResetPasswordDocument, { email: mina.email });

  // Some documents, such as the one for Klarna, are sent only by earlier tests. The check relies
  // on the client they share, so this test belongs at the end and needs the others to have run.
  expectAllSent(commerce, documents);
});
