import { EventType as Event, getParams, type EventArguments, type EventName } from './events';
import { LoyaltyWidgetID } from './events/accountAndOrders';
import { SearchWidgetId } from './events/home';
import { SuccessState } from './parameterValues';

const paramsOf = <Name extends EventName>(event: Name, ...details: EventArguments[Name]) =>
  getParams[event](...details);

const bare = undefined;
const noPageChange = { entrance: 0, exit: 0 };
const coat = ['women', 7, 31, 'KV-1001', 'Wool coat'] as const;
const price = [false, true, 'CAD', 120] as const;
const addedCoat = {
  ...noPageChange,
  gender: 'women',
  item_brand: 7,
  item_category: '31',
  item_id: 'KV-1001',
  item_name: 'Wool coat',
  is_sale: 0,
  is_private_sale: 1,
  currency: 'CAD',
  value: 120,
};
const noFilters = ['men', '', '', '', ''] as const;
const bagLine = {
  is_sale: undefined,
  is_private_sale: undefined,
  item_brand: 7,
  item_category: 31,
  currency: 'CAD',
  value: 120,
};
const order = {
  orderId: 'A-77',
  items: [
    { id: 1, brand: 'Oru' },
    { id: 2, sku: 'S2', brandId: 9, brand: 'Velt', size: 'M' },
  ],
  payment: {
    currency: 'CAD',
    methodName: 'Alipay',
    totals: { total: 0, shipping: 12 },
    taxes: { taxes: { amountValue: 3.5 } },
  },
};
const purchase = (itemPrices: string) =>
  paramsOf(
    Event.Purchase,
    '',
    SuccessState.SUCCESS,
    2,
    80.5,
    itemPrices,
    'CAD',
    'visa',
    0,
    'ca',
    4.2,
    'S1,S2',
    '7,9',
    '',
    '',
    'click-1',
  );

test.each([
  [
    'the first product of a home widget',
    paramsOf(Event.HomeWidgetProductDetailsPageClicked, 2, 'new-in', 0, 'KV-1001'),
    {
      entrance: 1,
      exit: 0,
      order_of_widget: 2,
      widget_id: 'new-in',
      order_of_click: 0,
      item_id: 'KV-1001',
    },
  ],
  ['a banner without a type', paramsOf(Event.HeroBannerClicked, ''), bare],
  [
    'the search as it opens',
    paramsOf(Event.SearchBegin, 'men', 'plp'),
    { gender: 'men', screen_type: 'plp', zero_state_viewed: '1' },
  ],
  [
    'another department on the search screen',
    paramsOf(Event.SearchScopeClicked, 'men', 'plp'),
    { gender: 'men', screen_type: 'plp', zero_state_viewed: '0' },
  ],
  [
    'a suggestion without a text',
    paramsOf(Event.Search, 'men', '', SearchWidgetId.BRAND, 0, 3),
    {
      gender: 'men',
      search_term: '',
      search_widget_id: 1,
      order_of_widget: 0,
      order_of_click: 3,
    },
  ],
  [
    'a listing without filters',
    paramsOf(Event.ProductListPageViewed, {}, { gender: 'men', sort: '', filters_saved: null }),
    {
      ...noPageChange,
      gender: 'men',
      query: null,
      categories: null,
      brands: null,
      colors: null,
      sizes: null,
      sort: null,
      filters_saved: null,
    },
  ],
  [
    'a listing without an answer',
    paramsOf(Event.ProductListPageViewed, undefined, { gender: 'men' }),
    bare,
  ],
  [
    'the first product of a listing',
    paramsOf(
      Event.ProductListPageProductDetailsPageClicked,
      'men',
      '7,9',
      '',
      '',
      '',
      '',
      '',
      'K1',
      0,
    ),
    {
      ...noPageChange,
      gender: 'men',
      item_brands: '7,9',
      brands: '7,9',
      categories: null,
      sizes: null,
      color: null,
      sort: null,
      query: null,
      item_id: 'K1',
      order_item: 0,
    },
  ],
  [
    'a first choice of a sort order',
    paramsOf(Event.SortClicked, ...noFilters, '', '', 'newest'),
    {
      ...noPageChange,
      gender: 'men',
      item_brands: null,
      categories: null,
      sizes: null,
      color: null,
      query: null,
      previousSortOrder: null,
      newSortOrder: 'newest',
    },
  ],
  [
    'a press on the add button',
    paramsOf(Event.ProductDetailsPageAddtocartbuttonClicked, ...coat, '', ...price),
    { ...addedCoat, error_message: undefined },
  ],
  [
    'a failed addition to the wishlist',
    paramsOf(Event.AddToWishlist, ...coat, 'M', ...price, SuccessState.FAIL, 'Sold out'),
    { ...addedCoat, ProductSize: 'M', success: 0, error_message: 'Sold out' },
  ],
  [
    'an addition without a currency',
    paramsOf(Event.AddToCart, ...coat, 'M', true, true, '', 120, SuccessState.SUCCESS),
    bare,
  ],
  [
    'a zoom into a product without a brand',
    paramsOf(
      Event.ProductDetailsPageImageZoomed,
      'women',
      undefined,
      31,
      'K1',
      'Coat',
      true,
      false,
      'pinch',
    ),
    { gesture: 'pinch' },
  ],
  [
    'the first product of a recommendation',
    paramsOf(
      Event.ProductDetailsPageWidgetSuggestionClicked,
      'similar',
      'S1',
      0,
      'pdp',
      'a,b',
      'S2',
      0,
    ),
    {
      ...noPageChange,
      widget_name: 'similar',
      current_sku: 'S1',
      order_of_widget: 0,
      links_to: 'pdp',
      clicked_sku: 'S2',
      order_of_product: null,
      listed_widgets: 'a,b',
    },
  ],
  [
    'an empty bag',
    paramsOf(Event.ShoppingCartViewed, 0, 0, '', '', 'CAD'),
    {
      ...noPageChange,
      quantity: '0',
      cart_value: 0,
      products_in_cart: '',
      value_items: '',
      currency: 'CAD',
    },
  ],
  [
    'a deleted bag line',
    paramsOf(Event.RemoveFromCart, 'Coat', 'S1', 7, 31, 'CAD', 120, 'M', SuccessState.SUCCESS),
    {
      item_name: 'Coat',
      item_id: 'S1',
      item_brand: '7',
      item_category: '31',
      currency: 'CAD',
      value: 120,
      ProductSize: 'M',
      success: 1,
      error_message: '',
    },
  ],
  [
    'a swiped bag line without sale marks, and nothing but its six facts',
    paramsOf(Event.RemoveFromCartSwiped, Object.assign({ id: 5 }, bagLine)),
    bagLine,
  ],
  [
    'wishlist lines moved without a value',
    paramsOf(
      Event.MovedToBag,
      'men',
      '7',
      '31',
      'S1',
      'Coat',
      'M',
      'CAD',
      NaN,
      SuccessState.SUCCESS,
    ),
    bare,
  ],
  [
    'a checkout without a formatted total',
    paramsOf(Event.BeginCheckout, 1, '', '1', '$1', 'CAD', null, '0', 'ca', 'ca'),
    bare,
  ],
  [
    'a question about a free order',
    paramsOf(Event.CheckoutContactClicked, '', 'CA', 1, 'CAD', 0),
    { payment_method: null, shipping_country: 'CA', quantity: 1, currency: 'CAD', value: 0 },
  ],
  [
    'a checkout left for another app',
    paramsOf(Event.CheckoutTimespentCancelled, 1, 2, 3, 4, 5, 6, 7, 'closed_app', 8),
    {
      time_app_in_background: 1,
      time_address: 2,
      time_checkout: 3,
      time_coupon: 4,
      time_delivery: 5,
      time_payment: 6,
      time_total: 7,
      cancel_method: 'closed_app',
      total_attempts: 8,
    },
  ],
  [
    'a purchase',
    purchase('40|40.5'),
    {
      ...noPageChange,
      transaction_id: null,
      success: '1',
      quantity: '2',
      value: 80.5,
      item_value: '40|40.5',
      currency: 'CAD',
      payment_method: 'visa',
      shipping: '0',
      location: 'CA',
      tax: '4.2',
      item_brand: '7,9',
      item_id: 'S1,S2',
      item_brands: '7,9',
      item_category: null,
      coupon_code: '',
      affiliation: 'click-1',
    },
  ],
  ['a purchase without items', purchase(''), bare],
  [
    'a login',
    paramsOf(Event.Login, SuccessState.SUCCESS, '0', ''),
    { ...noPageChange, success: 1, error_message: '0', location: null, sign_up: undefined },
  ],
  ['an order history', paramsOf(Event.OrderHistoryViewed), {}],
  [
    'a cancelled order without a known reason, brands or sizes',
    paramsOf(Event.OrderCancelled, '5000', order),
    {
      cancel_reason: undefined,
      transaction_id: 'A-77',
      order_value: '0',
      order_size: 2,
      currency: 'CAD',
      payment_method: 'Alipay',
      shipping: 12,
      location: null,
      tax: 3.5,
      item_id: ',S2',
      item_brands: '0,9',
    },
  ],
  ['an edited order that is not known', paramsOf(Event.OrderEdited, '71', undefined), bare],
  [
    'a loyalty level without a name',
    paramsOf(Event.KorvelPlusUserProperties, 'VIP', 10, 0),
    { korvel_plus_tier_level: '', korvel_plus_points: 10, korvel_plus_points_pending: 0 },
  ],
  [
    'the first loyalty link',
    paramsOf(Event.KorvelPlusProgramInfoClicked, 'info'),
    { widget_id: LoyaltyWidgetID.PROGRAM_INFO, page_location: 'info' },
  ],
])('describes %s', (_title, parameters, expected) => {
  expect(parameters).toStrictEqual(expected);
});

test('every event has a name of its own', () => {
  const names = Object.values(Event);
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});

test('wrong arguments fail the type check', () => {
  // @ts-expect-error A position is a number.
  paramsOf(Event.HomeWidgetProductListPageClicked, 'first', 'new-in');
  // @ts-expect-error A bare event takes nothing.
  paramsOf(Event.SearchCleared, 'men');
  // @ts-expect-error The gesture is missing.
  paramsOf(Event.ProductDetailsPageImageZoomed, ...coat, true, false);
  expect(paramsOf(Event.SearchCleared)).toBeUndefined();
});
