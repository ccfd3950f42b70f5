/*
 * Checks the parameters that events build from their details, using the lookup `getParams` from an
 * event's name to its builder. Each table row holds a title, the parameters already built by
 * `paramsOf` and the expected result, and shared fixtures are spread into the rows. Separate tests
 * check that no two events share a name and that wrong arguments don't compile.
 */
import { defineEvent } from './defineEvent';
import { EventType as Event, getParams, type EventArguments, type EventName } from './events';
import { LoyaltyWidgetID } from './events/accountAndOrders';
import { SearchWidgetId } from './events/home';
import { SuccessState } from './parameterValues';

/**
 * `Name` is inferred from the event, so the details must match that event: none for
 * `SearchCleared`, one object for `Login`. The table calls this while the file loads, so a builder
 * that throws fails the whole file instead of one row.
 */
const paramsOf = <Name extends EventName>(event: Name, ...details: EventArguments[Name]) =>
  getParams[event](...details);

/**
 * The result of a builder that lacks a value it needs. It differs from `{}`, which
 * `OrderHistoryViewed` returns.
 */
const bare = undefined;
/**
 * Written out here, not imported from `parameterValues`, so a change to the constant of that name
 * there makes rows fail.
 */
const noEntranceOrExit = { entrance: 0, exit: 0 };
/**
 * The two sale flags differ, so a builder that mixed them up would be noticed. `sizeName` is empty
 * to show that no size is sent then; the row for the wishlist sets it to 'M'.
 */
const coat = {
  gender: 'women',
  brandId: 7,
  categoryId: 31,
  itemId: 'KV-1001',
  name: 'Wool coat',
  sizeName: '',
  isSale: false,
  isPrivateSale: true,
  currency: 'CAD',
  price: 120,
};
/**
 * What is built from `coat`: the flags become 0 and 1, and category 31 becomes the text '31' while
 * brand 7 stays a number. `ProductSize` is absent, not undefined, because the size name is empty.
 */
const addedCoat = {
  ...noEntranceOrExit,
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
/**
 * With these empty texts, the sort event must send null for each filter, for example `item_brands:
 * null` for `brands: ''`.
 */
const noFilters = { gender: 'men', brands: '', categories: '', sizes: '', colors: '' };
/**
 * Both the input and the expected result of the swipe event, whose builder copies these members
 * unchanged. The undefined flags belong here: they must be present in the result.
 */
const bagLine = {
  is_sale: undefined,
  is_private_sale: undefined,
  item_brand: 7,
  item_category: 31,
  currency: 'CAD',
  value: 120,
};
/**
 * The first item has no sku and no brand id. It still takes its place in the joined texts, as ''
 * and 0, which gives ',S2' and '0,9'. The total of 0 must arrive as '0', and the missing shipping
 * address gives `location: null`.
 */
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
/**
 * Only the item prices vary: '40|40.5' gives a full set of parameters, '' gives none. The other
 * values cover conversions: the empty order id becomes null but the empty coupon code stays '',
 * 'ca' becomes 'CA', and a shipping total of 0 becomes '0'.
 */
const purchase = (itemPrices: string) =>
  paramsOf(Event.Purchase, {
    orderId: '',
    success: SuccessState.SUCCESS,
    itemCount: 2,
    subtotal: 80.5,
    itemPrices,
    currency: 'CAD',
    paymentMethod: 'visa',
    shippingTotal: 0,
    shippingCountry: 'ca',
    taxes: 4.2,
    skus: 'S1,S2',
    brandIds: '7,9',
    itemCategory: '',
    couponCode: '',
    affiliateReferral: 'click-1',
  });

// Many rows test the border between zero, empty and missing. In the home widget and listing rows,
// a first position of 0 is sent as 0; in the recommendation row, a product position of 0 is sent
// as null. A free order is described with `value: 0`, whereas a value of NaN leaves the event
// bare.
test.each([
  [
    'the first product of a home widget',
    paramsOf(Event.HomeWidgetProductDetailsPageClicked, {
      widgetPosition: 2,
      widgetId: 'new-in',
      productPosition: 0,
      productCode: 'KV-1001',
    }),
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
    'the search screen when it opens',
    paramsOf(Event.SearchBegin, { gender: 'men', screenType: 'plp' }),
    { gender: 'men', screen_type: 'plp', zero_state_viewed: '1' },
  ],
  [
    'another department on the search screen',
    paramsOf(Event.SearchScopeClicked, { gender: 'men', screenType: 'plp' }),
    { gender: 'men', screen_type: 'plp', zero_state_viewed: '0' },
  ],
  [
    'a suggestion without a text',
    paramsOf(Event.Search, {
      gender: 'men',
      searchTerm: '',
      widget: SearchWidgetId.BRAND,
      widgetPosition: 0,
      choicePosition: 3,
    }),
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
    paramsOf(Event.ProductListPageViewed, {
      answer: {},
      gender: 'men',
      sort: '',
      filters_saved: null,
    }),
    {
      ...noEntranceOrExit,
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
    'a listing without a response',
    paramsOf(Event.ProductListPageViewed, { answer: undefined, gender: 'men' }),
    bare,
  ],
  [
    'the first product of a listing',
    paramsOf(Event.ProductListPageProductDetailsPageClicked, {
      gender: 'men',
      brands: '7,9',
      categories: '',
      sizes: '',
      colors: '',
      sort: '',
      query: '',
      productCode: 'K1',
      position: 0,
    }),
    {
      ...noEntranceOrExit,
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
    'the first choice of a sort order',
    paramsOf(Event.SortClicked, { ...noFilters, query: '', previousSort: '', newSort: 'newest' }),
    {
      ...noEntranceOrExit,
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
    paramsOf(Event.ProductDetailsPageAddtocartbuttonClicked, coat),
    { ...addedCoat, error_message: undefined },
  ],
  [
    'a failed addition to the wishlist',
    paramsOf(Event.AddToWishlist, {
      ...coat,
      sizeName: 'M',
      success: SuccessState.FAIL,
      errorMessage: 'Sold out',
    }),
    { ...addedCoat, ProductSize: 'M', success: 0, error_message: 'Sold out' },
  ],
  [
    'an addition without a currency',
    paramsOf(Event.AddToCart, { ...coat, currency: '', success: SuccessState.SUCCESS }),
    bare,
  ],
  [
    'a zoom into a product without a brand',
    paramsOf(Event.ProductDetailsPageImageZoomed, {
      gender: 'women',
      brandId: undefined,
      categoryId: 31,
      productCode: 'K1',
      name: 'Coat',
      isSale: true,
      isPrivateSale: false,
      gesture: 'pinch',
    }),
    { gesture: 'pinch' },
  ],
  [
    'the first product of a recommendation',
    paramsOf(Event.ProductDetailsPageWidgetSuggestionClicked, {
      widgetId: 'similar',
      currentSku: 'S1',
      widgetPosition: 0,
      linksTo: 'pdp',
      listedWidgets: 'a,b',
      clickedSku: 'S2',
      productPosition: 0,
    }),
    {
      ...noEntranceOrExit,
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
    paramsOf(Event.ShoppingCartViewed, {
      count: 0,
      total: 0,
      lineIds: '',
      prices: '',
      currency: 'CAD',
    }),
    {
      ...noEntranceOrExit,
      quantity: '0',
      cart_value: 0,
      products_in_cart: '',
      value_items: '',
      currency: 'CAD',
    },
  ],
  [
    'a deleted bag line',
    paramsOf(Event.RemoveFromCart, {
      name: 'Coat',
      sku: 'S1',
      brandId: 7,
      categoryId: 31,
      currency: 'CAD',
      price: 120,
      sizeName: 'M',
      success: SuccessState.SUCCESS,
    }),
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
    'a swiped bag item without sale flags, and without unknown members',
    paramsOf(Event.RemoveFromCartSwiped, Object.assign({ id: 5 }, bagLine)),
    bagLine,
  ],
  [
    'wishlist items moved to the bag without a price',
    paramsOf(Event.MovedToBag, {
      gender: 'men',
      brandId: '7',
      categoryId: '31',
      sku: 'S1',
      name: 'Coat',
      sizeName: 'M',
      currency: 'CAD',
      value: NaN,
      success: SuccessState.SUCCESS,
    }),
    bare,
  ],
  [
    'a checkout without a formatted total',
    paramsOf(Event.BeginCheckout, {
      itemCount: 1,
      formattedTotal: '',
      itemIds: '1',
      itemSubtotals: '$1',
      currency: 'CAD',
      paymentMethod: null,
      savedPaymentAvailable: '0',
      browsingCountry: 'ca',
      shippingCountry: 'ca',
    }),
    bare,
  ],
  [
    'a press on the contact button for a free order',
    paramsOf(Event.CheckoutContactClicked, {
      paymentMethod: '',
      shippingCountry: 'CA',
      itemCount: 1,
      currency: 'CAD',
      total: 0,
    }),
    { payment_method: null, shipping_country: 'CA', quantity: 1, currency: 'CAD', value: 0 },
  ],
  [
    'a checkout that ends because the customer closes the app',
    paramsOf(Event.CheckoutTimespentCancelled, {
      backgroundTime: 1,
      addressTime: 2,
      checkoutTime: 3,
      couponTime: 4,
      deliveryTime: 5,
      paymentTime: 6,
      totalTime: 7,
      way: 'closed_app',
      totalAttempts: 8,
    }),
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
      ...noEntranceOrExit,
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
    paramsOf(Event.Login, {
      success: SuccessState.SUCCESS,
      errorMessage: '0',
      referringScreen: '',
    }),
    { ...noEntranceOrExit, success: 1, error_message: '0', location: null, sign_up: undefined },
  ],
  ['an order history', paramsOf(Event.OrderHistoryViewed), {}],
  [
    'a cancelled order without a known reason, brands or sizes',
    paramsOf(Event.OrderCancelled, { reason: '5000', order }),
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
  [
    'an edited order without data',
    paramsOf(Event.OrderEdited, { reason: '71', order: undefined }),
    bare,
  ],
  [
    'a loyalty level without a name',
    paramsOf(Event.KorvelPlusUserProperties, {
      levelId: 'VIP',
      activePoints: 10,
      pendingPoints: 0,
    }),
    { korvel_plus_tier_level: '', korvel_plus_points: 10, korvel_plus_points_pending: 0 },
  ],
  [
    'the first loyalty link',
    paramsOf(Event.KorvelPlusProgramInfoClicked, 'info'),
    { widget_id: LoyaltyWidgetID.PROGRAM_INFO, page_location: 'info' },
  ],
])('describes %s', (_title, parameters, expected) => {
  // `toEqual` would ignore undefined members. The strict comparison also checks that keys such as
  // `sign_up` and `cancel_reason` are present when their value is undefined.
  expect(parameters).toStrictEqual(expected);
});

// `getParams` is keyed by the sent name, so if two events shared one, the later builder would
// replace the earlier.
test('every event has a unique name', () => {
  const names = Object.values(Event);
  // `indexOf` gives a name's first place, so a repeated name is kept by the filter. For 'a', 'b',
  // 'a', place 2 is compared with 0 and the list is ['a'], which shows the duplicate in the
  // failure message.
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});

test('wrong arguments fail the type check', () => {
  // @ts-expect-error A position is a number.
  paramsOf(Event.HomeWidgetProductListPageClicked, { widgetPosition: 'first', widgetId: 'new-in' });
  // @ts-expect-error An event without parameters takes no arguments.
  paramsOf(Event.SearchCleared, 'men');
  // @ts-expect-error The gesture is missing.
  paramsOf(Event.ProductDetailsPageImageZoomed, { ...coat, productCode: 'KV-1001' });
  // @ts-expect-error Two ids must be named: by position, they could be mixed up.
  defineEvent('brand_seen', (brandId: number, categoryId: number) => ({ brandId, categoryId }));
  expect(paramsOf(Event.SearchCleared)).toBeUndefined();
});
