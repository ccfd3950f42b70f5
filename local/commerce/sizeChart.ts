/*
 * Builds the size chart of a product: body measurements for each size, points on a guide image,
 * data of the model, and a table that translates size names between systems. The shape and kind of
 * size select what is measured; the department selects the body. Lengths follow from a size's
 * position among the variants, so these have to be in order from small to large.
 */
import type { LocalProduct, LocalShape } from '../data/types';
import { guideAddress, guidePosition } from '../images/guide';

/** Body measurements in centimetres: the smallest size, and the difference from each size to the next. */
const BODIES: Record<'men' | 'women', Record<string, readonly [cm: number, step: number]>> = {
  men: {
    shoulder: [43, 1.2],
    chest: [92, 4],
    waist: [76, 4],
    hip: [92, 4],
    sleeve: [62, 1],
    insideLeg: [80, 0.5],
  },
  women: {
    shoulder: [37, 1],
    chest: [80, 4],
    waist: [62, 4],
    hip: [88, 4],
    sleeve: [58, 0.8],
    insideLeg: [76, 0.5],
  },
};

/**
 * [0.5, 0.1] is the middle of the width, a tenth of the way down.
 */
type Places = Record<string, readonly [across: number, down: number]>;

const TOP: Places = { shoulder: [0.5, 0.1], chest: [0.5, 0.42], sleeve: [0.1, 0.68] };
const TROUSERS: Places = { waist: [0.5, 0.03], hip: [0.5, 0.2], insideLeg: [0.5, 0.62] };
const WHOLE: Places = { chest: [0.5, 0.26], waist: [0.5, 0.45], hip: [0.5, 0.64] };

/** Where a garment is measured, as fractions of its width and height. */
const PLACES: Partial<Record<LocalShape, Places>> = {
  trousers: TROUSERS,
  jeans: TROUSERS,
  shorts: { waist: [0.5, 0.06], hip: [0.5, 0.36] },
  skirt: { waist: [0.5, 0.04], hip: [0.5, 0.3] },
  dress: WHOLE,
  'long-dress': WHOLE,
  swimsuit: WHOLE,
  vest: { shoulder: [0.5, 0.12], chest: [0.5, 0.42] },
  bra: { chest: [0.5, 0.6] },
  briefs: { waist: [0.5, 0.08], hip: [0.5, 0.45] },
  // No measurements: the name of the size is enough.
  gloves: {},
  belt: {},
  socks: {},
};

/**
 * Both units come from the unrounded length, so rounding errors don't add up: 100 cm gives 39.4
 * inches.
 */
const toLength = (name: string, cm: number) => ({
  name,
  cm: Math.round(cm * 10) / 10,
  inch: Math.round((cm / 2.54) * 10) / 10,
});

/**
 * Shapes without an entry are measured like a top. An empty entry stays empty, since `??` replaces
 * only a missing one.
 */
const placesOf = ({ shape, sizeKind }: LocalProduct): Places =>
  ['one-size', 'ring', 'women-shoe', 'men-shoe'].includes(sizeKind) ? {} : (PLACES[shape] ?? TOP);

/** Measurements for clothes, and a table of size systems if the names differ by country. */
export function createSizeChart(product: LocalProduct) {
  // Every department other than 'men' uses the women's measurements.
  const department = product.department === 'men' ? 'men' : 'women';
  const sizes = product.variants.map(({ size }) => size);
  // The first size's system stands for all variants.
  const sold = sizes[0]?.system ?? '';
  const systems = new Set(sizes.flatMap(({ conversions }) => Object.keys(conversions)));
  // This system is the first row of the table already.
  systems.delete(sold);
  const tall = department === 'men' ? 187 : 177;
  const measured = Object.entries(placesOf(product)).map(([name, place]) => {
    const [cm, step] = BODIES[department][name] ?? [0, 0];
    return {
      name,
      position: guidePosition(product.shape, place),
      // `size` is an index, not a size name. The third men's size has a chest of 92 + 2 * 4 = 100
      // cm.
      lengthOf: (size: number) => toLength(name, cm + size * step),
    };
  });
  const isMeasured = measured.length > 0;

  // In `measurements`, `name` follows the spread so that the size's name replaces that of the body
  // part. Conversions to two further systems give three rows in `matches`; without any, the table
  // is empty.
  return {
    guideImage: isMeasured ? guideAddress(product) : null,
    measurements: measured.map(({ name, position, lengthOf }) => ({
      name,
      position,
      sizes: sizes.map((size, index) => ({ ...lengthOf(index), name: size.name })),
    })),
    modelInfo: isMeasured
      ? {
          id: department === 'men' ? 1 : 2,
          photoshootedSize: sizes[Math.min(1, sizes.length - 1)]?.name,
          sizes: [toLength('height', tall), ...measured.map(({ lengthOf }) => lengthOf(1))],
        }
      : null,
    sizeSystem: {
      categoryReferenceName: sold,
      productReferenceName: sold,
      matches:
        systems.size === 0
          ? []
          : [
              { name: sold, sizes: sizes.map(({ name }) => ({ name, value: name })) },
              ...[...systems].map((system) => ({
                name: system,
                sizes: sizes.map(({ name, conversions }) => ({ name, value: conversions[system] })),
              })),
            ],
    },
  };
}
