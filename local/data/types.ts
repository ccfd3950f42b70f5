import type { Language } from '../../src/i18n/languages';

export type LocalLanguage = `${Language}`;

/** One text in each of the app's languages. */
export type LocalTexts = Record<LocalLanguage, string>;

export type LocalSeoKeyword = { en: string; fr: string };

/** The department values of the catalogue; the commerce server writes the last one "everythingElse". */
export const DEPARTMENTS = ['men', 'women', 'everything-else'] as const;
export type LocalDepartment = (typeof DEPARTMENTS)[number];

export type LocalBrand = {
  id: number;
  name: string;
  seoKeyword: LocalSeoKeyword;
  departments: LocalDepartment[];
};

/** Categories keep their id in every department that carries them. */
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
  /** How many units one US dollar buys, and the step that prices are rounded to. */
  rate: number;
  step: number;
};

export type LocalCountry = {
  /** Two letters, lower case. */
  code: string;
  name: LocalTexts;
  currency: LocalCurrency;
  /** Where size names such as "38" belong: "US", "UK", "EU", "JP" … */
  sizeSystem: string;
};

/** Whole amounts in one currency. */
export type LocalPrice = {
  regular: number;
  /** The public sale price, absent when the product is not marked down. */
  sale?: number;
  /** The price for customers who hold the private sale of that name. */
  privateSales: Record<string, number>;
};

/** One size of a product: what a bag or a wishlist holds. */
export type LocalVariant = {
  sku: string;
  /** Units left. Orders take them away, so read it anew for every answer. */
  stock: number;
  size: LocalSize;
};

export type LocalSize = {
  id: number;
  /** The name as sold, such as "M", "38", "8.5", "32B", "6-12M" or "UNI". */
  name: string;
  /** The system that the name belongs to, such as "IT", "EU", "INT". */
  system: string;
  /** The same size elsewhere, by size system ("US", "UK", "EU", "JP"); empty when names are the same everywhere. */
  conversions: Record<string, string>;
  /** The size's place among the sizes of its kind. */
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

/** What the image host draws. */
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
  /** The facet's key, in lower case: "black", "off-white" … */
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
  /** Address templates with "__IMAGE_PARAMS__", the main view first. */
  images: string[];
  /** With the tags above them. */
  tags: LocalTag[];
  sizeKind: LocalSizeKind;
  variants: LocalVariant[];
  /** By currency code; `priceIn` of prices.ts finds the right one for a country. */
  prices: Record<string, LocalPrice>;
  isFinalSale: boolean;
  /** False for a product that is kept in bags and wishlists but no longer offered. */
  isDisplayed: boolean;
  /** Countries that the maker doesn't sell it to. */
  excludedCountries: string[];
  /** Two letters, upper case. */
  countryOrigin: string;
  /** Products to wear with this one. */
  styledWith: number[];
  createdAt: number;
  /** 0 to 1: how much it is looked at now. */
  popularity: number;
};

export type LocalClock = {
  /** Milliseconds; moved by switches, so never ask `Date.now()` for a rule. */
  now(): number;
  /** Sets the time, which then runs on from there; nothing returns to the real time. */
  moveTo(time: number | undefined): void;
};

/** When the public and the private sale run, by the shop's clock. */
export type LocalSales = {
  publicStart: number;
  publicEnd: number;
  privateStart: number;
  privateEnd: number;
};

/** What a tester makes the shop do until its next reset; null ends one of them. */
export type LocalSettings = {
  /** A code that applies by itself while the customer has none that takes something off. */
  automaticCode?: string | null;
  /** Stands beside an order before the customer places it. */
  importantNotice?: string | null;
  shippingMessage?: string | null;
  /** Whether a guest's bag keeps its token when it becomes a customer's; 'kept' when left out. */
  cartTokenAtLogin?: 'kept' | 'changed' | null;
  /** Discounts come as a server works them out: 9.999999999999998 % instead of 10. */
  rates?: 'unrounded' | null;
  /** Orders are taken, but the app learns little of them. */
  degradedSuccess?: 'with order' | 'without order' | null;
};

/** What the shop's servers share. One process has one of it; orders and switches change it. */
export type LocalShop = {
  products: LocalProduct[];
  productById: Map<number, LocalProduct>;
  productBySku: Map<string, LocalProduct>;
  brands: LocalBrand[];
  /** The category tree of each department. */
  categories: Record<LocalDepartment, LocalCategory[]>;
  tags: LocalTag[];
  colors: LocalColor[];
  countries: LocalCountry[];
  sales: LocalSales;
  settings: LocalSettings;
  clock: LocalClock;
};

/**
 * How a GraphQL server is mounted. It sees web requests, so that the program in front of it can read
 * the operation first; switched answers, delays and the log of requests are that program's work.
 */
export type LocalGraphqlHandler = (request: Request) => Promise<Response> | Response;
