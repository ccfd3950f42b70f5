/*
 * Answers catalogue queries from the products of one shop. The root functions pick products,
 * countries or suggestions, and the resolvers in the schema then turn these local records into the
 * fields that the app asks for. The shop is the context of a request, so resolvers take it as
 * their third argument to look up countries and linked products. Where a size or suggestion
 * request names no country, `us` is used.
 */
import { createGraphqlServer, readSchema } from '../createGraphqlServer';
import { findCountry, lowestPrice, priceIn } from '../data/prices';
import { sizeLabel } from '../data/sizes';
import { toKeyword, toLanguage, toTexts } from '../data/texts';
import type {
  LocalBrand,
  LocalCategory,
  LocalCountry,
  LocalDepartment,
  LocalGraphqlHandler,
  LocalPrice,
  LocalProduct,
  LocalShop,
  LocalTag,
  LocalTexts,
  LocalVariant,
} from '../data/types';
import { createProductTest } from './productFilter';
import type { ProductFilter } from './productFilter';
import { listProducts } from './productList';
import type { ListRequest } from './productList';
import { autosuggest } from './suggestions';

type InLanguages = { lang?: string | readonly (string | null)[] | null };

/** Only the texts in the requested languages, or all if the request names none. */
function pickTexts(texts: LocalTexts, { lang }: InLanguages): Partial<LocalTexts> {
  // A single code goes into a list, because `includes` on a string would also match parts of it.
  // Null entries in a list match no language.
  const wanted = typeof lang === 'string' ? [lang] : lang;
  if (!wanted || wanted.length === 0) return texts;
  return Object.fromEntries(Object.entries(texts).filter(([code]) => wanted.includes(code)));
}

/** Facets and suggestions wrap a brand, category or tag together with its product count. */
type MaybeCounted<Name extends string, Thing> =
  Thing | ({ productCount?: number } & Record<Name, Thing>);

/**
 * A brand arrives bare from `newBrand` and wrapped from a facet. The key itself tells them apart,
 * so a plain brand must not get a member called `brand`; the same holds for categories and tags
 * below.
 */
const brandOf = (one: MaybeCounted<'brand', LocalBrand>) => ('brand' in one ? one.brand : one);
const categoryOf = (one: MaybeCounted<'category', LocalCategory>) =>
  'category' in one ? one.category : one;
const tagOf = (one: MaybeCounted<'tag', LocalTag>) => ('tag' in one ? one.tag : one);

/**
 * Source of the `Price` resolvers. It carries the country, because currency and format come from
 * there and not from the price.
 */
type PriceInCountry = { country: LocalCountry; price: LocalPrice; isFinalSale: boolean };

type AutosuggestRequest = {
  where?: ProductFilter[] | null;
  with: {
    country?: string | null;
    lang?: string | null;
    query?: string | null;
    size?: number | null;
  };
};

type UrlRequest = { lang?: string | null; translations?: Record<string, string> | null };

/**
 * Each word is both the key to look up in a request's `translations` and the path segment used if
 * there is no translation.
 */
const URL_WORDS: Record<LocalDepartment, string> = {
  men: 'men',
  women: 'women',
  'everything-else': 'everythingElse',
};

const schema = readSchema<LocalShop>('catalogue', {
  Product: {
    display: ({ isDisplayed }: LocalProduct) => isDisplayed,
    productCode: ({ code }: LocalProduct) => code,
    gender: ({ department }: LocalProduct) =>
      department === 'everything-else' ? 'all' : department,
    isGenderless: ({ department }: LocalProduct) => department === 'everything-else',
    nameByLanguage: ({ name }: LocalProduct, lang: InLanguages) => pickTexts(name, lang),
    descriptionByLanguage: ({ description }: LocalProduct, lang: InLanguages) =>
      pickTexts(description, lang),
    compositionByLanguage: ({ composition }: LocalProduct, lang: InLanguages) =>
      pickTexts(composition, lang),
    newBrand: ({ brand }: LocalProduct) => brand,
    // The path runs from the top-level category down, so its last entry is the most specific one.
    // An empty path gives null.
    newCategory: ({ categoryPath }: LocalProduct) => categoryPath.at(-1) ?? null,
    countryOrigin: ({ countryOrigin }: LocalProduct, _: unknown, shop: LocalShop) =>
      findCountry(shop, countryOrigin),
    priceByCountry: (
      product: LocalProduct,
      { country }: { country: string[] },
      shop: LocalShop,
    ): PriceInCountry[] =>
      country.map((code) => {
        const place = findCountry(shop, code);
        return {
          country: place,
          price: priceIn(product, place),
          isFinalSale: product.isFinalSale,
        };
      }),
    // Ids without a product in this shop drop out, so the list can be shorter than `styledWith`.
    styledWithProducts: ({ styledWith }: LocalProduct, _: unknown, shop: LocalShop) =>
      styledWith.flatMap((id) => shop.productById.get(id) ?? []),
    // For a women's product 7 with the translations `women: 'femme'` and `product: 'produit'`, the
    // path is `/femme/produit/`, then the brand's keyword, the name's keyword and `/7`.
    websiteUrl: (product: LocalProduct, { lang, translations }: UrlRequest) => {
      const language = toLanguage(lang);
      const word = URL_WORDS[product.department];
      // Any language but French takes the English keyword, and the name below follows the same
      // rule, so both parts match.
      const keyword = product.brand.seoKeyword[language === 'fr' ? 'fr' : 'en'];
      const name = toKeyword(language === 'fr' ? product.name.fr : product.name.en);
      const path = [
        translations?.[word] ?? word,
        translations?.product ?? 'product',
        keyword,
        name,
      ];
      // Without host and locale: the app adds them when the customer shares the product.
      return `/${path.join('/')}/${product.id}`;
    },
  },
  Price: {
    currency: ({ country }: PriceInCountry) => country.currency.code,
    format: ({ country }: PriceInCountry) => country.currency.format,
    regularPrice: ({ price }: PriceInCountry) => price.regular,
    lowestPrice: (
      { price, isFinalSale }: PriceInCountry,
      { discountNames }: { discountNames?: string[] | null },
      shop: LocalShop,
    ) => {
      // A product marked as final sale counts as one only while its lowest price is a reduced one:
      // at `full_price` the flag turns false.
      const lowest = lowestPrice(shop, price, discountNames ?? []);
      return { ...lowest, isFinalSale: isFinalSale && lowest.source !== 'full_price' };
    },
  },
  ProductVariant: {
    buyerSize: ({ size }: LocalVariant) => ({
      id: size.id,
      name: size.name,
      sizeSystem: { code: size.system },
    }),
    // Converts the size to the country's system. The id stays that of the sold size; without a
    // conversion, the sold name and system are returned unchanged.
    alternateSize: (
      { size }: LocalVariant,
      { country }: { country?: string | null },
      shop: LocalShop,
    ) => {
      const { sizeSystem } = findCountry(shop, country ?? 'us');
      const local = size.conversions[sizeSystem];
      const sold = { id: size.id, name: size.name, sizeSystem: { code: size.system } };
      return local
        ? { id: size.id, name: local, sizeSystem: { code: sizeSystem }, referenceSize: null }
        : sold;
    },
    size: ({ size }: LocalVariant, { country }: { country?: string | null }, shop: LocalShop) => ({
      conversion: sizeLabel(size, findCountry(shop, country ?? 'us')),
      displayOrder: size.displayOrder,
    }),
  },
  Brand: {
    id: (one: MaybeCounted<'brand', LocalBrand>) => brandOf(one).id,
    name: (one: MaybeCounted<'brand', LocalBrand>, lang: InLanguages) =>
      pickTexts(toTexts([brandOf(one).name]), lang),
    seoKeyword: (one: MaybeCounted<'brand', LocalBrand>) => brandOf(one).seoKeyword,
  },
  Category: {
    id: (one: MaybeCounted<'category', LocalCategory>) => categoryOf(one).id,
    name: (one: MaybeCounted<'category', LocalCategory>, lang: InLanguages) =>
      pickTexts(categoryOf(one).name, lang),
    // Null for top-level categories, and everywhere outside the search suggestions.
    parents: ({ parents }: { parents?: LocalCategory[] }) =>
      parents && parents.length > 0 ? parents : null,
  },
  Tag: {
    id: (one: MaybeCounted<'tag', LocalTag>) => tagOf(one).id,
    name: (one: MaybeCounted<'tag', LocalTag>) => tagOf(one).name,
  },
  Country: {
    code: ({ code }: LocalCountry) => code.toUpperCase(),
    nameByLanguage: ({ name }: LocalCountry, lang: InLanguages) => pickTexts(name, lang),
  },
});

/** The catalogue gateway: answers the app's queries from the shop's products. */
export const createCatalogueHandler = (shop: LocalShop): LocalGraphqlHandler =>
  createGraphqlServer({
    schema,
    rootValue: {
      connectedProducts: (request: ListRequest) => listProducts(shop, request),
      // Ids arrive as strings, but the map has numeric keys. No filter applies here, so hidden and
      // sold-out products are found as well; an unknown id gives null.
      productById: ({ id }: { id: string }) => shop.productById.get(Number(id)) ?? null,
      getAllCountries: shop.countries,
      autosuggestion: ({ where, with: options }: AutosuggestRequest) => {
        const { country, lang, query, size } = options;
        // The filter runs first, so `autosuggest` gets just the products that pass `where`;
        // without entries, it gets the whole shop.
        const offered = shop.products.filter(createProductTest(shop, country ?? 'us', where ?? []));
        return autosuggest(shop, offered, query ?? '', toLanguage(lang), size ?? 8);
      },
    },
    contextOf: () => shop,
  });
