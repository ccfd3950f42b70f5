import type { GetProductSizeChartQuery } from '../commerce/generated';

export type SizeChartAnswer = NonNullable<GetProductSizeChartQuery['getProductSizeChart']>;
type SizeSystem = NonNullable<SizeChartAnswer['sizeSystem']>;

/** One measurement of the garment in each size, and its place in the guide's picture. */
export type Measurement = NonNullable<SizeChartAnswer['measurements']>[number];
/** The names of the sizes in one size system. */
export type SizeMatch = NonNullable<SizeSystem['matches']>[number];
type ModelInfo = NonNullable<SizeChartAnswer['modelInfo']>;

export type SizeChart = {
  guideImage?: string;
  modelInfo?: ModelInfo;
  measurements: readonly Measurement[];
  sizeSystem: {
    categoryReferenceName?: string;
    productReferenceName?: string;
    matches: readonly SizeMatch[];
  };
};

/** Returns an empty chart if the product has none. */
export const toSizeChart = (answer: SizeChartAnswer | null | undefined): SizeChart => ({
  guideImage: answer?.guideImage ?? undefined,
  modelInfo: answer?.modelInfo ?? undefined,
  measurements: answer?.measurements ?? [],
  sizeSystem: {
    categoryReferenceName: answer?.sizeSystem?.categoryReferenceName ?? undefined,
    productReferenceName: answer?.sizeSystem?.productReferenceName ?? undefined,
    matches: answer?.sizeSystem?.matches ?? [],
  },
});

export const hasSizeGuide = ({ measurements, sizeSystem }: SizeChart): boolean =>
  measurements.length > 0 || sizeSystem.matches.length > 0;
