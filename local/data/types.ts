import type { Language } from '../../src/i18n/languages';

export type LocalLanguage = `${Language}`;

/** One text in each of the app's languages. */
export type LocalTexts = Record<LocalLanguage, string>;

export type LocalSeoKeyword = { en: string; fr: string };

/** The catalogue's names for the departments. The commerce API calls the last one "everythingElse". */
export const DEPARTMENTS = ['men', 'women', 'everything-else'] as const;
export type LocalDepartment = (typeof DEPARTMENTS)[number];

export type LocalBrand = {
  id: number;
  name: string;
  seoKeyword: LocalSeoKeyword;
  departments: LocalDepartment[];
};

/** A category has the same id in all departments. */
export type LocalCategory = {
  id: number;
  name: LocalTexts;
  seoKeyword: LocalSeoKeyword;
  children: LocalCategory[];
};

export type LocalTag = { id: string; name: LocalTexts; children: LocalTag[] };

export type LocalCurrency = {
  code: string;
  /** The catalogue's price pattern, with "%s" where the amount goes. */
  format: string;
  /** How much one US dollar is worth in this currency. Prices are rounded to multiples of `step`. */
  rate: number;
  step: number;
};

export type LocalCountry = {
  /** Two letters, lower case. */
  code: string;
  name: LocalTexts;
  currency: LocalCurrency;
  /** The system of size names such as "38": "US", "UK", "EU", "JP" … */
  sizeSystem: string;
};

/** Whole amounts in one currency. */
export type LocalPrice = {
  regular: number;
  /** The price in the public sale; missing if the product isn't reduced. */
  sale?: number;
  /** Prices in the private sales, by the name of the sale. */
  privateSales: Record<string, number>;
};

/** One size of a product. Bags and wishlists contain these. */
export type LocalVariant = {
  sku: string;
  /** Pieces left. Orders reduce the stock, so read it again for every answer. */
  stock: number;
  size: LocalSize;
};

export type LocalSize = {
  id: number;
  /** The name as sold, such as "M", "38", "8.5", "32B", "6-12M" or "UNI". */
  name: string;
  /** The system that the name belongs to, such as "IT", "EU", "INT". */
  system: string;
  /** The same size in other systems ("US", "UK", "EU", "JP"); empty if the name is the same everywhere. */
  conversions: Record<string, string>;
  /** The size's position among the sizes of its kind. */
  displayOrder: number;
};

export type LocalSizeKind =
  | 'one-size'
  | 'letter'
  | 'double-letter'
  | 'women-numeric'
  | 'men-numeric'
  | 'women-shoe'
  | 'men-shoe'
  | 'waist'
  | 'bra'
  | 'baby'
  | 'kids'
  | 'toddler'
  | 'ring';

/** The shapes of products that the local shop can draw. */
export type LocalShape =
  | 't-shirt'
  | 'shirt'
  | 'hoodie'
  | 'sweater'
  | 'cardigan'
  | 'coat'
  | 'trench'
  | 'jacket'
  | 'denim-jacket'
  | 'puffer'
  | 'blazer'
  | 'vest'
  | 'trousers'
  | 'jeans'
  | 'shorts'
  | 'dress'
  | 'long-dress'
  | 'skirt'
  | 'bra'
  | 'briefs'
  | 'socks'
  | 'swimsuit'
  | 'babygrow'
  | 'sneaker'
  | 'platform-sneaker'
  | 'boot'
  | 'chelsea-boot'
  | 'loafer'
  | 'heel'
  | 'sandal'
  | 'tote'
  | 'shoulder-bag'
  | 'backpack'
  | 'pouch'
  | 'wallet'
  | 'belt'
  | 'beanie'
  | 'cap'
  | 'scarf'
  | 'gloves'
  | 'sunglasses'
  | 'necklace'
  | 'ring'
  | 'earrings'
  | 'watch'
  | 'tie'
  | 'candle'
  | 'vase'
  | 'lamp'
  | 'blanket'
  | 'cushion'
  | 'mug'
  | 'bottle'
  | 'book'
  | 'plush';

export type LocalColor = {
  /** The colour's key in filters, in lower case: "black", "off-white" … */
  key: string;
  name: LocalTexts;
  hex: string;
};

export type LocalProduct = {
  id: number;
  /** The maker's product code. */
  code: string;
  brand: LocalBrand;
  department: LocalDepartment;
  /** From the root of the category tree down to the product's own category. */
  categoryPath: LocalCategory[];
  name: LocalTexts;
  description: LocalTexts;
  composition: LocalTexts;
  color: LocalColor;
  shape: LocalShape;
  /** URLs, the main picture first. The app replaces "__IMAGE_PARAMS__" with the size that it needs. */
  images: string[];
  /** Includes the parents of each tag. */
  tags: LocalTag[];
  sizeKind: LocalSizeKind;
  variants: LocalVariant[];
  /** By currency code; `priceIn` finds the price for a country. */
  prices: Record<string, LocalPrice>;
  isFinalSale: boolean;
  /** False if the product is no longer offered. Bags and wishlists may still contain it. */
  isDisplayed: boolean;
  excludedCountries: string[];
  /** Two letters, upper case. */
  countryOrigin: string;
  /** Products to wear with this one. */
  styledWith: number[];
  createdAt: number;
  /** From 0 to 1: how often customers look at it now. */
  popularity: number;
};

export type LocalClock = {
  /** In milliseconds. `moveTo` can change this time, so the shop's code must not use `Date.now()`. */
  now(): number;
  /** Sets the time, and lets it run on from there. `undefined` restores the real time. */
  moveTo(time: number | undefined): void;
};

/** When the public and the private sale run, by the shop's clock. */
export type LocalSales = {
  publicStart: number;
  publicEnd: number;
  privateStart: number;
  privateEnd: number;
};

/** Settings for tests, until the shop's next reset. `null` restores a default. */
export type LocalSettings = {
  /** An automatic discount code. It applies unless the customer's own code reduces the price. */
  automaticCode?: string | null;
  /** Sent with the bag and with the draft order. The app shows it in the checkout. */
  importantNotice?: string | null;
  shippingMessage?: string | null;
  /** Whether a guest's bag keeps its token at the login; "kept" by default. */
  cartTokenAtLogin?: 'kept' | 'changed' | null;
  /** "unrounded" sends discounts such as 9.999999999999998 % instead of 10 %. */
  rates?: 'unrounded' | null;
  /** New orders are answered with the status "degradedSuccess", with or without the order. */
  degradedSuccess?: 'with order' | 'without order' | null;
};

/** The data that all servers of a local shop share. Orders and switches change it. */
export type LocalShop = {
  products: LocalProduct[];
  productById: Map<number, LocalProduct>;
  productBySku: Map<string, LocalProduct>;
  brands: LocalBrand[];
  categories: Record<LocalDepartment, LocalCategory[]>;
  tags: LocalTag[];
  colors: LocalColor[];
  countries: LocalCountry[];
  sales: LocalSales;
  settings: LocalSettings;
  clock: LocalClock;
};

/**
 * Answers requests to one GraphQL server. `answerGraphql` calls it, and adds switched answers, delays and the
 * request log.
 */
export type LocalGraphqlHandler = (request: Request) => Promise<Response> | Response;
