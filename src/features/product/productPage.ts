import { EDataSource, EFilterType, Gender } from '../../base/enums';
import type { ProductFullDetailsFragment } from '../../data/catalogue/generated';
import type { FilterItem } from '../../data/catalogue/listingParams';
import type { StockBySizeFragment } from '../../data/commerce/generated';
import { mapGenderStringToENGender } from '../../data/products/genders';
import { parseProductDescription } from '../../data/products/parseProductDescription';
import type { ProductSummary } from '../../data/products/productSummary';
import type { ProductDetailRouteParams } from '../../navigation/routeParams';
import { type ProductInfo, type ProductInfoSources, toProductInfo } from './productInfo';

/** Which product the customer is at. */
export type ProductPlace = {
  /** The route's product when it was last followed: only another one leads away from the carousel's. */
  routeId: string;
  /** The product that is read and bagged. */
  id: string;
  /** The product as the screen before knew it. */
  product?: ProductSummary;
  /** Whose pictures are shown. The carousel brings them before the rest of the page follows. */
  gallery: { id: string; images: readonly string[] };
};

/** The servers' answers about the product with this id. */
export type ProductData = Pick<
  ProductInfoSources,
  'sizeChart' | 'shippingDuties' | 'language' | 'localizeHeight'
> & {
  id: string;
  /** Missing until it has arrived, null when there is no such product. */
  product: ProductFullDetailsFragment | null | undefined;
  /** Missing until it has arrived; never empty. */
  stock: readonly StockBySizeFragment[] | undefined;
  areWidgetsLoaded: boolean;
  allowDiscount: boolean;
};

export type ProductFacts = {
  params: ProductDetailRouteParams;
  /** The brand that a link names, if the app knows it. */
  linkedBrand: FilterItem | undefined;
  answers: ProductData | undefined;
};

/** What is to be done for the product, once for each key. */
export type ProductEffect = { key: string } & (
  | {
      /** There is nothing to come back to: the listing takes the page's place. */
      type: 'replaceWithListing';
      gender: Gender;
      brand?: FilterItem;
    }
  | { type: 'reportView'; product: ProductFullDetailsFragment; gender: string; language: string }
);

type ProductPage = {
  place: ProductPlace;
  product?: ProductSummary;
  images: readonly string[];
  info?: ProductInfo;
  effect?: ProductEffect;
};

const startAt = ({ id, product }: ProductDetailRouteParams): ProductPlace => ({
  routeId: id,
  id,
  product,
  gallery: { id, images: product?.images ?? [] },
});

/** A link's department, as the app names it. */
export const departmentOf = ({ gender }: ProductDetailRouteParams): Gender | undefined =>
  mapGenderStringToENGender[gender ?? ''];

export const toBrandFilter = (id: number, name = ''): FilterItem => ({
  id,
  title: name,
  type: EFilterType.BRANDS,
});

const findEffect = (
  place: ProductPlace,
  { params, linkedBrand, answers }: ProductFacts & { answers: ProductData },
): ProductEffect | undefined => {
  const { id, product, stock } = answers;
  const gender = departmentOf(params);
  const isOfRoute = id === place.routeId;
  if (product === null && isOfRoute) {
    return {
      key: `missing ${id}`,
      type: 'replaceWithListing',
      gender: gender ?? place.product?.gender ?? Gender.Women,
      brand: linkedBrand,
    };
  }
  if (!product) return undefined;

  // A link's customer has seen nothing else yet: the brand has more than this one sold-out product.
  const isFromLink = !params.dataSource && isOfRoute;
  if (isFromLink && stock && product.brand && !stock.some((size) => size.stock > 0)) {
    return {
      key: `soldOut ${id}`,
      type: 'replaceWithListing',
      gender: gender ?? Gender.Women,
      brand: toBrandFilter(product.brand.id, product.brand.name?.en),
    };
  }
  if (!answers.areWidgetsLoaded) return undefined;
  return {
    key: `viewed ${id}`,
    type: 'reportView',
    product,
    language: answers.language,
    gender:
      gender ??
      place.product?.gender ??
      (product.isGenderless ? Gender.EverythingElse : (product.gender ?? '')),
  };
};

/** The one step from where the customer was to what the page shows now. */
export const deriveProductPage = (
  previous: ProductPlace | undefined,
  facts: ProductFacts,
): ProductPage => {
  const { params } = facts;
  const place = previous?.routeId === params.id ? previous : startAt(params);
  // Late answers about another product are left out.
  const answers = facts.answers?.id === place.id ? facts.answers : undefined;
  const details = answers?.product ?? undefined;
  const product = readProduct(place.product, answers);
  const images = findImages(place, details);
  return {
    // The product of a link is known from the first answer on, and stays while a login has it fetched anew.
    place:
      place.product || !product
        ? place
        : { ...place, product, gallery: { ...place.gallery, images } },
    product,
    images,
    info: answers && details && toProductInfo({ ...answers, product: details }),
    effect: answers && findEffect(place, { ...facts, answers }),
  };
};

const readProduct = (
  known: ProductSummary | undefined,
  answers: ProductData | undefined,
): ProductSummary | undefined => {
  if (!answers?.product) {
    return known && answers?.product === null ? { ...known, isUnavailable: true } : known;
  }
  const { product, language, allowDiscount } = answers;
  const dataSource = EDataSource.HALCYRA;
  return parseProductDescription({ dataSource, product, language, allowDiscount });
};

/** A list may have shown only the first of them. */
const findImages = (
  { id, gallery }: ProductPlace,
  details: ProductFullDetailsFragment | undefined,
): readonly string[] =>
  gallery.images.length <= 1 && gallery.id === id && details?.images?.length
    ? details.images
    : gallery.images;

/** The carousel has come to rest: the pictures come first, and the page waits for them. */
export const stopAt = (place: ProductPlace, { id, images }: ProductSummary): ProductPlace => ({
  ...place,
  gallery: { id: String(id), images },
});

/** The page follows the carousel. */
export const moveTo = (place: ProductPlace, product: ProductSummary): ProductPlace => ({
  ...stopAt(place, product),
  id: String(product.id),
  product,
});
