import { Gender } from '../../base/enums';
import { filterKinds, wordKinds } from '../../data/catalogue/filterKinds';
import type { GetProductsQueryVariables, ProductFilterInput } from '../../data/catalogue/generated';
import type { ProductOrderBy } from '../../data/catalogue/listingParams';
import type { GetProductsQueryVariables as PersonalizedVariables } from '../../data/commerce/generated';
import { SaleType } from '../../data/commerce/generated';
import { genderToString } from '../../data/products/genders';
import { getPrivateSaleFilter } from '../../data/products/getPrivateSaleFilter';
import { getProductStockFilters } from '../../data/products/getProductStockFilters';
import { getFilterIds, getTagFilterIds, type QueryFilters, toClauses } from './filters/filterQuery';

const PAGE_SIZE = 54;

export type ProductQuestion = {
  gender?: Gender;
  filters: QueryFilters;
  /** Names; they count only while no brand is chosen. */
  relatedBrands: readonly string[];
  query?: string;
  orderBy?: ProductOrderBy;
};

export type Shopper = {
  country: string;
  language: string;
  languageSelector: string[];
  customerId: number;
  privateSaleTags: readonly string[];
  isEligibleForPrivateSales: boolean;
  /** A running sale that only its own listings show. */
  isSaleSilent: boolean;
};

const parseFilters = (
  filters: QueryFilters,
  privateSaleTags: readonly string[],
): ProductFilterInput => {
  const { saleType, salesOnly, privateSalesOnly } = filters;
  const clauses: ProductFilterInput = {
    ...toClauses((kind) => {
      const ids = filters[kind].map((value) =>
        String(typeof value === 'object' ? value.id : value),
      );
      const wanted = wordKinds.includes(kind) ? ids.map((id) => id.toLowerCase()) : ids;
      return filterKinds[kind].matchesAll ? getTagFilterIds(wanted) : getFilterIds(wanted);
    }),
    ...((saleType === SaleType.All || saleType === SaleType.Markdown || salesOnly) && {
      salePrice: { gt: 0 },
    }),
    ...((saleType === SaleType.Private || privateSalesOnly) &&
      getPrivateSaleFilter(privateSaleTags)),
  };
  return Object.fromEntries(Object.entries(clauses).filter(([, clause]) => clause !== undefined));
};

/** A silent sale must not show in listings that aren't of that sale. */
const hideSilentSale = (
  { discountPrice, ...clause }: ProductFilterInput,
  { salesOnly, privateSalesOnly }: QueryFilters,
): ProductFilterInput => ({
  ...clause,
  ...(!salesOnly && !privateSalesOnly && { salePrice: { exists: false } }),
  ...(privateSalesOnly && discountPrice && { discountPrice }),
});

const buildWhere = (
  { gender, filters, relatedBrands }: ProductQuestion,
  shopper: Shopper,
): ProductFilterInput[] => {
  const parsed = parseFilters(filters, shopper.privateSaleTags);
  const ofBrands = relatedBrands.length > 0 && !parsed.brandId;
  const clause: ProductFilterInput = {
    ...getProductStockFilters(shopper.country, gender),
    ...parsed,
    ...(ofBrands && { brandName: { in: [...relatedBrands] } }),
  };
  const where = [shopper.isSaleSilent ? hideSilentSale(clause, filters) : clause];
  // What the customer's private sales reduce is on sale too.
  if (shopper.isEligibleForPrivateSales && parsed.salePrice && shopper.privateSaleTags.length > 0) {
    const { salePrice: _salePrice, ...others } = clause;
    where.push({ ...others, ...getPrivateSaleFilter(shopper.privateSaleTags) });
  }
  return where;
};

export const buildProductVariables = (
  question: ProductQuestion,
  shopper: Shopper,
): GetProductsQueryVariables => {
  const { orderBy, query } = question;
  const { country, language, languageSelector, privateSaleTags } = shopper;
  return {
    country,
    customerPrivateSaleTags: [...privateSaleTags],
    first: PAGE_SIZE,
    languageSelector,
    sort: orderBy
      ? {
          orderBy: [
            {
              ...orderBy,
              privateSaleNames: [...privateSaleTags],
              version: orderBy.version || '1_0',
            },
          ],
        }
      : {},
    where: buildWhere(question, shopper),
    with: { country, lang: language, query },
  };
};

/** The commerce API knows no tags, related brands or silent sales. */
export const buildPersonalizedVariables = (
  { gender = Gender.Women, filters, query }: ProductQuestion,
  { country, language, customerId }: Shopper,
): PersonalizedVariables => ({
  country,
  language,
  gender: genderToString(gender),
  brand: filters.brands,
  category: filters.categories,
  size: filters.sizes,
  colors: filters.colors,
  sort: 'recommendation-desc',
  salesOnly: filters.salesOnly,
  privateSalesOnly: filters.privateSalesOnly,
  ...(filters.saleType && { saleType: filters.saleType }),
  query,
  ...(customerId !== 0 && { customerId }),
});
