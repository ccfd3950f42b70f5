import { EDataSource, EFilterType, Gender } from '../../base/enums';
import type { ProductFullDetailsFragment } from '../../data/catalogue/generated';
import type { FilterItem, ProductListingParams } from '../../data/catalogue/listingParams';
import type { StockBySizeFragment } from '../../data/commerce/generated';
import { mapGenderStringToENGender } from '../../data/products/genders';
import { parseProductDescription } from '../../data/products/parseProductDescription';
import type { ProductSummary } from '../../data/products/productSummary';
import type { ProductDetailRouteParams } from '../../navigation/routeParams';
import { type ProductInfo, type ProductInfoSources, toProductInfo } from './productInfo';

/** Which product the page shows, and with which pictures. */
export type ProductPlace = {
  /** The product id in the route's parameters. If it changes, the page begins again with the new product. */
  routeId: string;
  /** The product whose details the page shows. The buttons add this product. */
  id: string;
  /** The product's data from the list, the carousel or, after a link, the first response. */
  product?: ProductSummary;
  /**
   * The pictures on screen, with their product. When the carousel stops, they change before the rest of the
   * page.
   */
  gallery: { id: string; images: readonly string[] };
};

/** The servers' responses about the product with this id. */
export type ProductData = Pick<
  ProductInfoSources,
  'sizeChart' | 'shippingDuties' | 'language' | 'localizeHeight'
> & {
  id: string;
  /** Undefined until it has arrived, null if there is no such product. */
  product: ProductFullDetailsFragment | null | undefined;
  /** Undefined until it has arrived; never empty. */
  stock: readonly StockBySizeFragment[] | undefined;
  areWidgetsLoaded: boolean;
  allowDiscount: boolean;
};

export type ProductFacts = {
  params: ProductDetailRouteParams;
  answers: ProductData | undefined;
};

/** Something to do after a response. Not repeated while `key` stays the same. */
export type ProductEffect = { key: string } & (
  | {
      /** A listing replaces the page, because the product doesn't exist or is sold out. */
      type: 'replaceWithListing';
      listing: ProductListingParams;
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

/** The department that a link names. */
const departmentOf = ({ gender }: ProductDetailRouteParams): Gender | undefined =>
  mapGenderStringToENGender[gender ?? ''];

export const toBrandFilter = (id: number, name = ''): FilterItem => ({
  id,
  title: name,
  type: EFilterType.BRANDS,
});

const findEffect = (
  place: ProductPlace,
  { params, answers }: ProductFacts & { answers: ProductData },
): ProductEffect | undefined => {
  const { id, product, stock } = answers;
  const gender = departmentOf(params);
  const isOfRoute = id === place.routeId;
  if (product === null && isOfRoute) {
    return {
      key: `missing ${id}`,
      type: 'replaceWithListing',
      listing: {
        gender: gender ?? place.product?.gender ?? Gender.Women,
        // The listing finds the brand itself, even if the list of brands arrives later.
        ...(params.brand && { brands: [params.brand], localization: params.localization }),
      },
    };
  }
  if (!product) return undefined;

  // After a link to a sold-out product, the customer sees the brand's other products instead.
  const isFromLink = !params.dataSource && isOfRoute;
  if (isFromLink && stock && product.brand && !stock.some((size) => size.stock > 0)) {
    return {
      key: `soldOut ${id}`,
      type: 'replaceWithListing',
      listing: {
        gender: gender ?? Gender.Women,
        filters: { brands: [toBrandFilter(product.brand.id, product.brand.name?.en)] },
      },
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

/** Computes what the page shows from its previous state and the newest responses. */
export const deriveProductPage = (
  previous: ProductPlace | undefined,
  facts: ProductFacts,
): ProductPage => {
  const { params } = facts;
  const place = previous?.routeId === params.id ? previous : startAt(params);
  // Late responses about another product are ignored.
  const answers = facts.answers?.id === place.id ? facts.answers : undefined;
  const details = answers?.product ?? undefined;
  const product = readProduct(place.product, answers);
  const images = findImages(place, details);
  return {
    // After a link, stores the product from the first response, so that the page stays visible during a
    // refetch.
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

/** If a list had only the first picture, the others come from the details. */
const findImages = (
  { id, gallery }: ProductPlace,
  details: ProductFullDetailsFragment | undefined,
): readonly string[] =>
  gallery.images.length <= 1 && gallery.id === id && details?.images?.length
    ? details.images
    : gallery.images;

/**
 * Shows the pictures of the product at which the carousel has stopped. Later, `moveTo` shows the rest of its
 * page.
 */
export const stopAt = (place: ProductPlace, { id, images }: ProductSummary): ProductPlace => ({
  ...place,
  gallery: { id: String(id), images },
});

/** Makes the whole page show a product from the carousel. */
export const moveTo = (place: ProductPlace, product: ProductSummary): ProductPlace => ({
  ...stopAt(place, product),
  id: String(product.id),
  product,
});
