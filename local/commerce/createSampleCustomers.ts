import type { AddressFragment, SavedCardFragment } from '../../src/data/commerce/generated';
import { DAY } from '../data/clock';
import { findCountry, priceIn } from '../data/prices';
import { createRandom } from '../data/random';
import type { LocalShop } from '../data/types';
import { toDepartment } from './commerceProduct';
import type { Customer, Order, OrderReturn } from './commerceState';
import { deliveryOffers } from './deliveryOffers';
import { toOrderAddress } from './orderAddress';
import { sampleCustomers } from './sampleCustomers';
import type { SampleCustomer } from './sampleCustomers';

type Place = Pick<AddressFragment, 'address1' | 'city' | 'stateCode' | 'postCode' | 'phone'>;
const PLACES: Record<string, Place> = {
  ca: {
    address1: '410 Rue des Tisserands',
    city: 'Montréal',
    stateCode: 'QC',
    postCode: 'H2Y 1S1',
    phone: '514 555 0142',
  },
  us: {
    address1: '88 Loom Street, Apt 5',
    city: 'New York',
    stateCode: 'NY',
    postCode: '10013',
    phone: '212 555 0188',
  },
  fr: {
    address1: '12 Passage des Étoffes',
    city: 'Paris',
    stateCode: null,
    postCode: '75011',
    phone: '01 99 00 12 34',
  },
  jp: {
    address1: '渋谷区神宮前 3-14-2',
    city: '東京',
    stateCode: '13',
    postCode: '150-0001',
    phone: '03-5550-0199',
  },
  cn: {
    address1: '静安区南京西路 1266 号',
    city: '上海',
    stateCode: 'SH',
    postCode: '200040',
    phone: '13800138000',
  },
  gb: {
    address1: '7 Thimble Row',
    city: 'London',
    stateCode: null,
    postCode: 'E1 6QL',
    phone: '020 7946 0311',
  },
  hk: {
    address1: '18 Shuttle Lane, Flat 4B',
    city: 'Hong Kong',
    stateCode: null,
    postCode: '999077',
    phone: '2555 0137',
  },
};

function createAddresses(sample: SampleCustomer): AddressFragment[] {
  const createAddress = (country: string, at: number): AddressFragment[] => {
    const place = PLACES[country];
    if (!place) return [];
    return [
      {
        id: sample.id * 10 + at,
        firstName: sample.firstName,
        lastName: sample.lastName,
        address2: null,
        address3: null,
        countryCode: country.toUpperCase(),
        defaultBilling: at === 0,
        defaultShipping: at === 0,
        isValidAddress: true,
        ...place,
      },
    ];
  };
  const incomplete = { postCode: '', phone: null, isValidAddress: false };
  return [
    ...sample.countries.flatMap(createAddress),
    ...(sample.hasIncompleteAddress
      ? createAddress('ca', 9).map((address) => ({ ...address, ...incomplete }))
      : []),
  ];
}

const BRANDS = ['visa', 'mastercard', 'amex'];

/** If a customer has several cards, the last one is about to expire. */
function createCards(sample: SampleCustomer, now: number): SavedCardFragment[] {
  return Array.from({ length: sample.cards }, (_, at) => {
    const digits = String(4242 + sample.id + at * 111).slice(-4);
    const isExpiring = at > 0 && at === sample.cards - 1;
    const end = new Date(now + (isExpiring ? 0 : 900 * DAY));
    return {
      id: `card-${sample.id}-${at}`,
      brand: BRANDS[at] ?? 'visa',
      cardHolderName: `${sample.firstName} ${sample.lastName}`,
      obfuscatedCardNumber: `************${digits}`,
      billingAddressId: String(sample.id * 10),
      tokens: [
        {
          id: `token-${sample.id}-${at}`,
          token: `411111${digits.padStart(10, '0')}`,
          tokenizer: 'hostedpci',
          created: new Date(now - 400 * DAY).toISOString(),
          lastUsed: at === 2 ? null : new Date(now - (at + 1) * 20 * DAY).toISOString(),
          scope: 'customer',
        },
      ],
      expiration: { month: String(end.getMonth() + 1), year: String(end.getFullYear()) },
    };
  });
}

const STATUSES = [
  'Placed',
  'received',
  'approved',
  'processing',
  'paid',
  'ready_to_pick',
  'shipped',
  'hold',
  'cancelled',
];
const RETURNS: OrderReturn['status'][] = ['created', 'processed', 'refunded', 'refundedPartially'];

function createOrders(
  shop: LocalShop,
  sample: SampleCustomer,
  [address, other]: readonly AddressFragment[],
  nextId: () => number,
): Order[] {
  if (!address || sample.orders === 'none') return [];
  const random = createRandom(sample.id);
  const country = findCountry(shop, address.countryCode);
  const department = toDepartment(sample.gender);
  const products = shop.products.filter((product) => product.department === department);
  if (products.length === 0) return [];
  const count = sample.orders === 'all' ? STATUSES.length + 14 : 3;

  return Array.from({ length: count }, (_, at) => {
    const id = nextId();
    // The third order that can be returned holds two sizes of one product.
    const isOfTwoSizes = sample.orders === 'all' && at === STATUSES.length + 1;
    const ordered = random.some(products, random.whole(2, 3)).flatMap((product) => {
      const first = random.whole(0, product.variants.length - 1);
      return [{ product, variant: product.variants[first] }];
    });
    if (isOfTwoSizes) {
      const product = products.find(({ variants }) => variants.length > 2);
      if (product)
        ordered.splice(
          0,
          1,
          ...product.variants.slice(0, 2).map((variant) => ({ product, variant })),
        );
    }
    const lines = ordered.flatMap(({ product, variant }, line) => {
      if (!variant) return [];
      const price = priceIn(product, country);
      return [
        {
          itemId: `${id}-${line + 1}`,
          productId: product.id,
          sku: variant.sku,
          regular: price.regular,
          paid: price.sale ?? price.regular,
          isFinalSale: product.isFinalSale && price.sale !== undefined,
        },
      ];
    });
    const [delivery] = deliveryOffers(country);
    return {
      id,
      uuid: `00000000-0000-4000-8000-${String(id).padStart(12, '0')}`,
      // More than half of the orders are recent enough to be returned.
      placedAt: shop.clock.now() - (at + 1) * 2 * DAY,
      status: sample.orders === 'all' ? (STATUSES[at] ?? 'shipped') : 'shipped',
      country: country.code,
      lines,
      shippingAddress: toOrderAddress(address),
      billingAddress: toOrderAddress(other ?? address),
      delivery: { name: delivery.name, price: delivery.price },
      payment: { method: 'credit', network: 'visa', lastDigits: '4242' },
      coupon: at % 3 === 0 ? 'WELCOME10' : undefined,
      isSample: true,
      isStoreOrder: at === count - 1 && sample.orders === 'all',
    };
  });
}

/**
 * Creates one return for each status. The returns belong to old orders, and were requested a day before the
 * deadline.
 */
function createReturns(orders: Order[]): OrderReturn[] {
  return RETURNS.flatMap((status, at) => {
    const order = orders[orders.length - 1 - RETURNS.length + at];
    if (!order || orders.length < STATUSES.length) return [];
    const authorization = `RA${order.id}`;
    order.lines.forEach((line, place) => {
      line.returnAuthorization = authorization;
      if (status === 'refundedPartially' && place > 0) line.returnStatus = 'received';
    });
    const requestedAt = order.placedAt + 29 * DAY;
    const processedAt = status === 'created' ? undefined : requestedAt + 6 * DAY;
    return [{ authorization, orderId: order.id, requestedAt, processedAt, status }];
  });
}

/** The second entry is sold out, and the product of the fourth is no longer offered. */
function createWishes(shop: LocalShop, { gender, wishes = 0 }: SampleCustomer): string[] {
  const sizes = shop.products
    .filter(({ department }) => department === toDepartment(gender))
    .reverse()
    .flatMap(({ isDisplayed, variants }) => {
      const isSoldOut = variants.some(({ stock }) => stock === 0);
      const variant = variants.find(({ stock }) => stock === 0) ?? variants[0];
      return variant ? [{ sku: variant.sku, isDisplayed, isSoldOut }] : [];
    });
  const offered = sizes.filter(({ isDisplayed, isSoldOut }) => isDisplayed && !isSoldOut);
  const [soldOut] = sizes.filter(({ isDisplayed, isSoldOut }) => isDisplayed && isSoldOut);
  const [withdrawn] = sizes.filter(({ isDisplayed }) => !isDisplayed);
  const [first, second, ...others] = offered;
  return [first, soldOut, second, withdrawn, ...others]
    .flatMap((size) => size?.sku ?? [])
    .slice(0, wishes);
}

export const createSampleCustomers = (shop: LocalShop, nextId: () => number): Customer[] =>
  sampleCustomers.map((sample) => {
    const addresses = createAddresses(sample);
    const orders = createOrders(shop, sample, addresses, nextId);
    const { id, email, password, gender, levelId, earlierPoints, privateSaleTags } = sample;
    return {
      id,
      email,
      password,
      gender,
      levelId,
      earlierPoints,
      privateSaleTags: [...privateSaleTags],
      addresses,
      cards: createCards(sample, shop.clock.now()),
      wishlist: createWishes(shop, sample),
      orders,
      returns: createReturns(orders),
    };
  });
