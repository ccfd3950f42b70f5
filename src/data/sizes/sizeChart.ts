import type { GetProductSizeChartQuery } from '../commerce/generated';

export type SizeChartAnswer = NonNullable<GetProductSizeChartQuery['getProductSizeChart']>;
type SizeSystem = NonNullable<SizeChartAnswer['sizeSystem']>;

/** One measure of the garment, in each of its sizes, and where the guide's picture shows it. */
export type Measurement = NonNullable<SizeChartAnswer['measurements']>[number];
/** The sizes' names in one size system. */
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

/** A product without a chart has an empty one. */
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
