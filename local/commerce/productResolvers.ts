/*
 * Answers the queries about products, search, sales and the home page from the `shop` object of
 * the commerce state. Listings turn their arguments into a filter that starts with `offeredIn`,
 * let `listProducts` select, and convert the found products with `toCommerceProduct` for one
 * shopper. That shopper combines the country, the language and the customer whom the session
 * confirms, so private sale tags come from a login and not from the arguments. Queries by product
 * id go through `find`, which refuses an unknown id before anything else is computed from the
 * product.
 */
import { offeredIn } from '../catalogue/productFilter';
import { listProducts } from '../catalogue/productList';
import { parseSort } from '../catalogue/sorting';
import { findCountry } from '../data/prices';
import { toLanguage } from '../data/texts';
import type { LocalProduct } from '../data/types';
import { createHomeWidgets } from '../shell/homePage';
import { toCommerceProduct, toCommerceSize, toDepartment } from './commerceProduct';
import type { CommerceState } from './commerceState';
import { refusal } from './refusal';
import type { CommerceResolvers } from './resolvers';
import type { Session } from './session';
import { toShopper } from './shopper';
import { createSizeChart } from './sizeChart';
import { customsWarning } from './taxes';

/**
 * Products on one page of `getProducts`. The number of products asked for, the slice cut from them
 * and `totalPages` all depend on it, so they have to share this constant.
 */
const PAGE = 54;

/**
 * `customerId` is optional because guests send these queries too. It is only a claim until
 * `session.find` has matched it with the token.
 */
type Place = { countryCode: string; languageCode: string; customerId?: number | null };
type OfProduct = Place & { productId: number };
type Listing = Place & {
  gender: string;
  brand?: number[] | null;
  category?: number[] | null;
  size?: string[] | null;
  colors?: string[] | null;
  page?: number | null;
  query?: string | null;
  sort?: string | null;
  salesOnly?: boolean | null;
  privateSalesOnly?: boolean | null;
  /**
   * 'all' and 'markdown' select sale prices, 'private' selects private discounts. Another value
   * adds no condition.
   */
  saleType?: string | null;
};

/**
 * Builds an `in` condition with the values as strings, so [12, 7] becomes { in: ['12', '7'] }. A
 * missing or empty list gives undefined instead of an empty `in`, because choosing no brand is not
 * a wish to match no brand.
 */
const texts = (values: readonly (string | number)[] | null | undefined) =>
  values && values.length > 0 ? { in: values.map(String) } : undefined;

/**
 * `session.find` gives undefined instead of throwing, so a guest, an expired token or another
 * customer's id leads to a shopper without private sales, and the query is still answered.
 */
const shopperOf = ({ countryCode, languageCode, customerId }: Place, session: Session) =>
  toShopper(countryCode, languageCode, session.find(customerId));

export function createProductResolvers({ shop }: CommerceState): CommerceResolvers {
  // Throws instead of returning undefined, so callers can use the result without a check.
  const find = (id: number) => {
    const product = shop.productById.get(id);
    if (!product) throw refusal('NotFound', `No product has the id ${id}`);
    return product;
  };
  /** Other products of the same category or brand. `field` says which of the two. */
  const related = (product: LocalProduct, country: string, field: 'categoryId' | 'brandId') => {
    // A category path can have several levels; its last entry is the one compared here, not the
    // first.
    const id = field === 'brandId' ? product.brand.id : product.categoryPath.at(-1)?.id;
    // The product itself usually matches its own category or brand, so it has to be removed
    // afterwards. If it is among the 16 results, 15 remain; otherwise up to 16 do.
    const { edges } = listProducts(shop, {
      first: 16,
      where: [{ ...offeredIn(country, product.department), [field]: { equals: String(id) } }],
      with: { country },
    });
    return edges.map(({ node }) => node).filter((one) => one.id !== product.id);
  };

  return {
    Query: {
      getProducts: (args: Listing, session: Session) => {
        const { countryCode: country, languageCode, page } = args;
        const customer = session.find(args.customerId);
        // The tags are joined with commas into a single name for the `discountPrice` condition,
        // for example 'atelier-preview,winter-private'.
        const tags = customer?.privateSaleTags ?? [];
        const isPrivate = args.privateSalesOnly || args.saleType === 'private';
        // Independent of `isPrivate`: a request with `salesOnly` and the sale type 'private' gets
        // both price conditions.
        const isSale = args.salesOnly || args.saleType === 'all' || args.saleType === 'markdown';
        // A missing page, 0 and negative numbers all become page 1, so the slice below never
        // starts at a negative index.
        const current = Math.max(page ?? 1, 1);
        // The list is read from its beginning up to the end of the wanted page. For page 3 that is
        // 162 products, of which the slice drops the first 108.
        const { edges, paginationInfo } = listProducts(shop, {
          first: current * PAGE,
          where: [
            {
              ...offeredIn(country, toDepartment(args.gender)),
              brandId: texts(args.brand),
              allCategoryIds: texts(args.category),
              size: texts(args.size),
              primaryColor: texts(args.colors?.map((color) => color.toLowerCase())),
              salePrice: isSale ? { gt: 0 } : undefined,
              discountPrice: isPrivate ? { name: tags.join(','), gt: 0 } : undefined,
            },
          ],
          sort: parseSort(args.sort),
          with: { country, lang: languageCode, query: args.query },
        });
        const shopper = toShopper(country, languageCode, customer);
        // Past the last page nothing is left after the slice: `collection` is empty and `count` is
        // 0, while `total` still counts all matches.
        const nodes = edges.slice((current - 1) * PAGE);
        const total = paginationInfo.totalProducts;
        // With 120 matches there are 3 pages, the last with 12 products. With none there are 0
        // pages, and `nextPage` is null because 1 < 0 is false.
        const totalPages = Math.ceil(total / PAGE);
        return {
          collection: nodes.map(({ node }) => toCommerceProduct(shop, node, shopper)),
          meta: {
            total,
            count: nodes.length,
            page: current,
            totalPages,
            nextPage: current < totalPages ? current + 1 : null,
            previousPage: current > 1 ? current - 1 : null,
          },
        };
      },
      getProductStock: ({ productCode }: { productCode: string }) => {
        // Searches by the product's code, not its id, so `find` can't be used. The sizes are
        // converted for the fixed country 'us', since the query brings neither a country nor a
        // session.
        const product = shop.products.find(({ code }) => code === productCode);
        if (!product) throw refusal('NotFound', `No product has the code ${productCode}`);
        return {
          stockBySize: product.variants.map((variant) =>
            toCommerceSize(shop, variant, { country: 'us' }),
          ),
        };
      },
      getProductCarousel: (args: OfProduct, session: Session) => {
        const shopper = shopperOf(args, session);
        const opened = find(args.productId);
        const others = related(opened, args.countryCode, 'categoryId');
        return {
          name: 'similarItems',
          // The carousel begins with the requested product.
          products: [opened, ...others].map((one) => toCommerceProduct(shop, one, shopper)),
        };
      },
      getProductWidgets: (args: OfProduct, session: Session) => {
        const product = find(args.productId);
        const shopper = shopperOf(args, session);
        // `as const` keeps the two names as literal types, which `related` demands for its `field`
        // parameter.
        return (['categoryId', 'brandId'] as const).map((field) => ({
          name: field === 'categoryId' ? 'othersHaveViewed' : 'moreFromDesigner',
          products: related(product, args.countryCode, field).map((one) =>
            toCommerceProduct(shop, one, shopper),
          ),
        }));
      },
      getProductDetail: ({ productId, countryCode, languageCode }: OfProduct) => {
        // Called only for its refusal of an unknown id. The warning itself depends on the country
        // and language, not on the product.
        find(productId);
        const warning = customsWarning(findCountry(shop, countryCode), languageCode);
        return {
          showShippingDutiesMessage: warning !== null,
          shippingDutiesMessage: warning,
        };
      },
      getProductSizeChart: ({ productId }: OfProduct) => createSizeChart(find(productId)),
      getSearchSuggestion: (
        args: Place & { gender: string; size?: number; salesOnly?: boolean },
      ) => {
        // `size` is the number of suggestions of each kind here, not the size of a garment.
        // Because of `??`, an explicit 0 gives empty lists.
        const count = args.size ?? 10;
        // No products are needed, only the brand and category counts in `metadata`, hence `first:
        // 0`.
        const { metadata } = listProducts(shop, {
          first: 0,
          where: [
            {
              ...offeredIn(args.countryCode, toDepartment(args.gender)),
              salePrice: args.salesOnly ? { gt: 0 } : undefined,
            },
          ],
          with: { country: args.countryCode },
        });
        const language = toLanguage(args.languageCode);
        // Sorts a copy, because `sort` changes its array in place and the entries belong to the
        // metadata. Counts of 3, 9 and 5 with a `count` of 2 leave the entries with 9 and 5.
        const most = <Entry extends { productCount: number }>(entries: readonly Entry[]) =>
          [...entries].sort((one, other) => other.productCount - one.productCount).slice(0, count);
        return {
          brandsNames: most(metadata.brands()).map(({ brand }) => brand),
          categoryNames: most(metadata.categories()).map(({ category }) => ({
            id: category.id,
            name: category.name[language],
          })),
        };
      },
      getSalesInfo: () => {
        const { publicStart, publicEnd, privateStart, privateEnd } = shop.sales;
        // The sale times are milliseconds; `toISOString` writes them in UTC.
        const toText = (time: number) => new Date(time).toISOString();
        return {
          salesEnabled: true,
          startAt: toText(publicStart),
          endAt: toText(publicEnd),
          privateSaleStartAt: toText(privateStart),
          privateSaleEndAt: toText(privateEnd),
        };
      },
      getHomeWidgets: (
        args: Place & { gender: string; recentlyViewedProductsIds?: number[] | null },
        session: Session,
      ) => ({
        homeWidgets: createHomeWidgets(shop, {
          ...shopperOf(args, session),
          department: toDepartment(args.gender),
          recentlyViewed: args.recentlyViewedProductsIds ?? [],
          wishlist: session.find(args.customerId)?.wishlist,
        }),
      }),
    },
  };
}
