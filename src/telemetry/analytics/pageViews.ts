/*
 * Turns responses of the shop's API into analytics events for page views and for logout.
 * `pageViewEventTracker` maps an operation's name to a handler, which reads the untyped response
 * and variables. The view handlers pass their parameters to `sendView`, which adds the sale flags
 * and logs the event. They log nothing if the response lacks its main record. A failure while the
 * parameters are gathered ends in `harmless`, so the promise that the caller gets still resolves.
 */
import type { ApolloClient } from '@apollo/client';

import { getNestedField, toRecord, toArray } from '../../base/logs/unknownRecord';
import { GetProductWidgetsDocument } from '../../data/commerce/generated';
import { amountFromText } from './amountFromText';
import { appAnalytics } from './appAnalytics';
import type { EventParameters, ParameterValue } from './defineEvent';
import { EventType, type EventName } from './events';
import { getOrderItemIdsAndBrands, getReturnItemIdsAndBrands } from './joinedItemFields';
import { noEntranceOrExit, numberToString, orNull } from './parameterValues';
import { getCachedData, getIsSaleInfo, getStoredCustomerId } from './saleFlags';

type Clients = { appSyncClient?: ApolloClient };
type Operation = { variables?: unknown };
type Response = { data?: unknown; errors?: unknown };
type Handler = (clients: Clients, operation: Operation, response: Response) => Promise<void>;

/**
 * Accepts only a string or a number. Null, a boolean or an object at the path becomes `undefined`,
 * so the `??` defaults of the callers also cover those. 0 and an empty text pass through.
 */
const valueAt = (from: unknown, ...path: string[]): ParameterValue => {
  const found = getNestedField(from, ...path);
  return typeof found === 'string' || typeof found === 'number' ? found : undefined;
};
const textAt = (from: unknown, ...path: string[]) => valueAt(from, ...path)?.toString();

function getProductWidgets(
  { appSyncClient }: Clients,
  country: string,
  customerId: number,
  languageCode: string,
  productId: number,
) {
  // Apollo stores results by their arguments, so this finds the widgets only if an earlier query
  // used the same four values.
  return getCachedData(appSyncClient, GetProductWidgetsDocument, {
    country,
    customerId,
    languageCode,
    productId,
  });
}

async function listedWidgets(clients: Clients, variables: unknown) {
  // The defaults decide which cache entry is looked up. A language "FR" is looked up as "fr" and a
  // missing one as "en"; an id "abc" parses to NaN and becomes 0.
  const widgets = getProductWidgets(
    clients,
    textAt(variables, 'country') ?? '',
    await getStoredCustomerId(),
    textAt(variables, 'language')?.toLowerCase() ?? 'en',
    parseInt(textAt(variables, 'id') ?? '', 10) || 0,
  );
  const names = toArray(getNestedField(widgets, 'getProductWidgets')).map((widget) =>
    valueAt(widget, 'name'),
  );
  // An empty list joins to an empty text, which is sent as null.
  return orNull(names.join(','));
}

/**
 * The spread order matters: a handler's own parameter replaces a sale flag or an entrance or exit
 * value of the same name.
 */
async function sendView(clients: Clients, event: EventName, parameters: EventParameters) {
  // If the flags can't be read, this rejects before anything is logged, and `harmless` drops the
  // event.
  const saleFlags = await getIsSaleInfo(clients.appSyncClient);
  // Not awaited: a slow analytics service must not delay the response to the screen.
  void appAnalytics.logEvent(event, { ...saleFlags, ...noEntranceOrExit, ...parameters });
}

const productViewed: Handler = async (clients, { variables }, { data, errors }) => {
  const product = getNestedField(data, 'product');
  if (!product) return;
  const price = toArray(getNestedField(product, 'price'))[0];
  // `listedWidgets` is awaited while this object is built, so `sendView` starts only afterwards.
  // Of several prices or errors, only the first is reported.
  await sendView(clients, EventType.ProductDetailsPageViewed, {
    gender: valueAt(product, 'gender'),
    item_id: valueAt(product, 'productCode'),
    item_category: textAt(product, 'category', 'id'),
    item_brand: textAt(product, 'brand', 'id'),
    item_name: valueAt(product, 'name', 'en'),
    listed_widgets: await listedWidgets(clients, variables),
    currency: valueAt(price, 'currency') ?? '',
    value: valueAt(price, 'lowestPrice', 'amount') ?? 0,
    error_message: valueAt(toArray(errors)[0], 'message') ?? '',
  });
};

/**
 * The two order operations differ only in the field that holds the order, so that field is the
 * parameter.
 */
const orderViewed =
  (field: 'getOrder' | 'getOrderDetails'): Handler =>
  async (clients, { variables }, { data }) => {
    const order = getNestedField(data, field);
    if (!order) return;
    const items = toArray(getNestedField(order, 'items')).map(toRecord);
    const payment = getNestedField(order, 'payment');
    const { skus, brandIds } = getOrderItemIdsAndBrands(items);
    // An empty `network` gives way to `methodName`, and if that is empty too, to null.
    // `order_size` counts the entries in `items`, not quantities within them.
    await sendView(clients, EventType.OrderViewed, {
      order_id: numberToString(valueAt(variables, 'orderId')),
      order_status: valueAt(order, 'status'),
      order_value: textAt(payment, 'totals', 'total') || '0',
      order_size: items.length,
      currency: orNull(valueAt(payment, 'currency')),
      payment_method: valueAt(payment, 'network') || orNull(valueAt(payment, 'methodName')),
      shipping: valueAt(payment, 'totals', 'shipping') ?? 0,
      shipping_country: orNull(valueAt(order, 'shippingAddress', 'countryCode')),
      tax: valueAt(payment, 'taxes', 'taxes', 'amountValue') ?? 0,
      item_id: skus,
      item_brands: brandIds,
    });
  };

/**
 * A return is logged as the same event as an order, with its return authorization as the
 * `order_id`.
 */
const returnViewed: Handler = async (clients, { variables }, { data }) => {
  const returned = getNestedField(data, 'getReturn');
  if (!returned) return;
  const blocks = toArray(getNestedField(returned, 'details')).map(toRecord);
  // The items are spread over blocks: blocks with two items and one item give an `order_size` of
  // 3.
  const items = blocks.flatMap((block) => toArray(block.items)).map(toRecord);
  // The payment comes from the first block that has one, which need not be the first block.
  const payment = blocks.find((block) => block.payment)?.payment;
  const taxLine = toArray(getNestedField(payment, 'tax')).find(
    (line) => valueAt(line, 'label') === 'taxes',
  );
  const { skus, brandIds } = getReturnItemIdsAndBrands(items);
  // Amounts arrive as formatted texts here, so they are converted first, and a result of NaN or
  // `undefined` is sent as 0.
  await sendView(clients, EventType.OrderViewed, {
    order_id: numberToString(valueAt(variables, 'returnAuthorization')),
    order_status: valueAt(returned, 'status'),
    order_value: String(amountFromText(textAt(payment, 'totalFormatted')) || 0),
    order_size: items.length,
    currency: orNull(valueAt(returned, 'currency')),
    payment_method: valueAt(payment, 'network') || orNull(valueAt(payment, 'methodName')),
    tax: amountFromText(textAt(taxLine, 'amountFormatted')) || 0,
    item_id: skus,
    item_brands: brandIds,
  });
};

const loggedOut: Handler = async () => void appAnalytics.logEvent(EventType.Logout);

/** Drops an event whose parameters can't be built, so that the response still reaches its screen. */
const harmless =
  (handle: Handler): Handler =>
  async (clients, operation, response) => {
    try {
      // The `await` is needed: without it, a rejection of the handler would bypass the `catch` and
      // reach the caller.
      await handle(clients, operation, response);
    } catch {
      // The event is dropped.
    }
  };

/** For each operation, the handler that is called when a response arrives from the network. */
export const pageViewEventTracker: Readonly<Partial<Record<string, Handler>>> = {
  getProduct: harmless(productViewed),
  getOrderDetails: harmless(orderViewed('getOrderDetails')),
  GetOrder: harmless(orderViewed('getOrder')),
  GetReturn: harmless(returnViewed),
  logout: harmless(loggedOut),
};
