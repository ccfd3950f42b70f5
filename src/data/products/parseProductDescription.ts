import { EDataSource, Gender } from '../../base/enums';
import type { ProductDetailsFragment } from '../catalogue/generated';
import { localizedName } from '../catalogue/localizedName';
import type { ProductFragment } from '../commerce/generated';
import { parseAppSyncPrice, type CommercePrice } from '../prices/parseAppSyncPrice';
import { parseHalcyraPrice } from '../prices/parseHalcyraPrice';
import { mapGenderStringtoGender } from './genders';
import type { ProductSummary } from './productSummary';

/** A commerce `Product`, or an object with the same fields, such as a home widget's product. */
export type CommerceProduct = Pick<
  ProductFragment,
  | 'id'
  | 'name'
  | 'gender'
  | 'code'
  | 'images'
  | 'discountPercentage'
  | 'isSale'
  | 'isPrivateSale'
  | 'isNotAvailable'
> & { brand: { id: number; name: string } | null; price: CommercePrice };

type Source =
  | { dataSource: EDataSource.HALCYRA; product: ProductDetailsFragment | null | undefined }
  | { dataSource: EDataSource.APPSYNC; product: CommerceProduct | null | undefined };

type Options = Source & {
  /** The interface language. */
  language: string;
  /** Whether a catalogue product may show a reduced price. For others, the commerce API decides. */
  allowDiscount?: boolean;
};

export function parseProductDescription(options: Options): ProductSummary | undefined {
  if (!options.product) return undefined;
  switch (options.dataSource) {
    case EDataSource.HALCYRA:
      return summarizeCatalogueProduct(options.product, options.language, options.allowDiscount);
    case EDataSource.APPSYNC:
      return summarizeCommerceProduct(options.product);
  }
}

function summarizeCatalogueProduct(
  product: ProductDetailsFragment,
  language: string,
  allowDiscount = false,
): ProductSummary {
  const price = { price: product.price?.[0], displayDiscount: true, allowDiscount };
  return {
    brandId: Number(product.brand?.id ?? 0),
    brandName: product.brand?.name ? localizedName(language, product.brand.name) : undefined,
    gender: mapHalcyraGenderToGender(product.gender, product.isGenderless),
    id: Number(product.id),
    images: product.images ?? [],
    isUnavailable: product.display !== true,
    name: localizedName(language, product.name),
    nameEn: product.name?.en ?? '',
    price: parseHalcyraPrice(price),
    productCode: product.productCode ?? '',
    fullPrice: parseHalcyraPrice({ ...price, displayCurrency: true }),
  };
}

function summarizeCommerceProduct(product: CommerceProduct): ProductSummary {
  const price = {
    price: product.price,
    discount: product.discountPercentage,
    displayDiscount: true,
    isSale: product.isSale,
    isPrivateSale: product.isPrivateSale,
  };
  return {
    brandId: product.brand?.id,
    brandName: product.brand?.name,
    gender: mapGenderStringtoGender(product.gender),
    id: product.id,
    images: product.images,
    isUnavailable: product.isNotAvailable,
    name: product.name,
    // The commerce API sends names in one language only.
    nameEn: product.name,
    price: parseAppSyncPrice(price),
    productCode: product.code,
    fullPrice: parseAppSyncPrice({ ...price, displayCurrency: true }),
  };
}

/** Converts the catalogue's department. Products without a known one count as womenswear. */
export function mapHalcyraGenderToGender(
  gender: string | null | undefined,
  isGenderless: boolean | null | undefined,
): Gender {
  if (isGenderless || gender === 'all') return Gender.EverythingElse;
  return gender === 'men' ? Gender.Men : Gender.Women;
}
