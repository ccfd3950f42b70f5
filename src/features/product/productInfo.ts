import type { ProductFullDetailsFragment } from '../../data/catalogue/generated';
import { localizedName } from '../../data/catalogue/localizedName';
import type { GetProductShippingDutiesQuery } from '../../data/commerce/generated';
import { parseVariantSizes, type SizeDetail } from '../../data/sizes/parseVariantSizes';
import { getShownSize } from '../../data/sizes/sortSizes';
import { type SizeChart, type SizeChartAnswer, toSizeChart } from '../../data/sizes/sizeChart';
import type { Length } from './measurements';

type ShippingDuties = NonNullable<GetProductShippingDutiesQuery['getProductDetail']>;

/** Everything that the page shows of the product, in the language of the app. */
export type ProductInfo = {
  id: string;
  productCode: string;
  name: string;
  nameEn?: string;
  brandId: number;
  brandName: string;
  categoryId: number;
  categoryName: string;
  description: string;
  composition: string;
  /** A country code of two letters; empty if the country isn't known. */
  countryOfOrigin: string;
  modelHeight?: string;
  modelSize?: string;
  /** The path of the product's page on the website, beginning with the department. */
  websiteUrl: string;
  sizeChartData: SizeChart;
  sizeDetails: readonly SizeDetail[];
  shippingDutiesMessage?: string;
  isFinalSale: boolean;
};

export type ProductInfoSources = {
  product: ProductFullDetailsFragment;
  /** Size chart and duties may arrive later: the product can be bought without them. */
  sizeChart?: SizeChartAnswer | null;
  shippingDuties?: ShippingDuties | null;
  language: string;
  localizeHeight: (height: Length) => string | undefined;
};

export const toProductInfo = ({
  product,
  sizeChart,
  shippingDuties,
  language,
  localizeHeight,
}: ProductInfoSources): ProductInfo => {
  const textOf = (texts: Record<string, string> | null | undefined) =>
    localizedName(language, texts);
  const { brand, category, price } = product;
  const height = sizeChart?.modelInfo?.sizes?.find(({ name }) => name === 'height');
  return {
    id: product.id,
    productCode: product.productCode ?? '',
    name: textOf(product.name),
    nameEn: product.name?.en,
    brandId: brand?.id ?? 0,
    brandName: textOf(brand?.name),
    categoryId: category?.id ?? 0,
    categoryName: textOf(category?.name),
    description: textOf(product.description),
    composition: textOf(product.composition),
    countryOfOrigin: product.countryOrigin?.code ?? '',
    modelHeight: height?.cm && height.inch ? localizeHeight(height) : undefined,
    modelSize: getShownSize(sizeChart?.modelInfo?.photoshootedSize),
    websiteUrl: product.websiteUrl ?? '',
    sizeChartData: toSizeChart(sizeChart),
    sizeDetails: parseVariantSizes(product.variants) ?? [],
    shippingDutiesMessage:
      (shippingDuties?.showShippingDutiesMessage && shippingDuties.shippingDutiesMessage) ||
      undefined,
    isFinalSale: price?.[0]?.lowestPrice?.isFinalSale ?? false,
  };
};
