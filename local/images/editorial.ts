/*
 * Composes a banner from several products of one department. The picture's shape decides how many
 * products fit, cast picks them by seed, and each is drawn in its own equal slot, on a mannequin
 * or standing alone. The brushes' definitions and the shared list of surfaces are gathered on the
 * way and go to frame together with the wall. The same shop, department, seed and size choose the
 * same products.
 */
import type { LocalDepartment, LocalProduct, LocalShop } from '../data/types';
import { createBrush } from './brush';
import type { Surface } from './brush';
import { drawings, softnessOf } from './drawings';
import { dressFigure } from './figure';
import { figureKindOf } from './figureKinds';
import { frame } from './studio';
import type { Sketch } from './studio';
import type { Frame } from './transformation';
import { wallFor } from './walls';

/** Chooses the products for a picture: clothes that mannequins can wear, or things for the home. */
function cast(
  shop: LocalShop,
  department: LocalDepartment,
  seed: number,
  count: number,
): LocalProduct[] {
  // In 'everything-else' any shape will do; other departments are limited to tops and dresses, so
  // trousers, shoes and bags are left out.
  const suitable = shop.products.filter(
    ({ department: own, shape }) =>
      own === department &&
      (department === 'everything-else' ||
        figureKindOf(shape) === 'upper' ||
        figureKindOf(shape) === 'dress'),
  );
  // Walks the list in steps of 17 and wraps around. With seed 3 and 10 products it takes places 3,
  // 0 and 7. A short list repeats products; an empty one gives undefined places, since a remainder
  // by 0 is NaN, and the filter removes them.
  return Array.from(
    { length: count },
    (_, at) => suitable[(seed * 31 + at * 17) % suitable.length],
  ).filter((product) => product !== undefined);
}

/** A wide picture for banners: figures in front of a coloured wall, as many as fit into its width. */
export function drawEditorial(
  shop: LocalShop,
  department: LocalDepartment,
  seed: number,
  size: Frame,
): Sketch {
  const height = 460;
  // Keeps the proportions of the requested size at a height of 460. A size of 1200 by 400 gives a
  // width of 1380, 6 figures and slots 230 wide.
  const width = Math.max(300, Math.round((height * size.width) / size.height));
  const count = Math.max(1, Math.round(width / 250));
  const step = width / count;
  const definitions: string[] = [];
  const surfaces: Surface[] = [];
  const people = cast(shop, department, seed, count).map((product, at) => {
    const [draw, [left, top, right, bottom]] = drawings[product.shape];
    // `prefix` keeps the SVG ids of the drawings in this picture apart.
    const brush = createBrush(product.color.hex, product.id, {
      prefix: `p${at}`,
      surfaces,
      softness: softnessOf(product.shape),
    });
    const garment = draw(brush, false);
    // Without a kind the product is drawn by itself; this department never gets a mannequin,
    // whatever the shape.
    const kind = department === 'everything-else' ? undefined : figureKindOf(product.shape);
    const middle = step * (at + 0.5);
    if (!kind) {
      const scale = Math.min(230 / (right - left), 300 / (bottom - top));
      definitions.push(brush.definitions());
      // Transforms work from right to left: the drawing is centred on 0, scaled, then moved so
      // that its lower edge stands at 420 at any scale.
      return `<g transform="translate(${middle} ${420 - bottom * scale}) scale(${scale}) translate(${-(left + right) / 2} 0)">${garment}</g>`;
    }
    // The figure's brushes extend this prefix with letters of their own, so their ids differ from
    // the garment's.
    const figure = dressFigure(product.shape, kind, product.id, garment, `p${at}`, surfaces);
    definitions.push(brush.definitions(), figure.definitions);
    const { x, y, scale } = figure;
    // Moves the figure's own centre to the slot's middle; odd places stand 32 units lower, so the
    // row is not level.
    return `<g transform="translate(${middle} ${at % 2 === 0 ? 230 : 262}) scale(${scale * 1.08}) translate(${-x} ${-y})">${figure.content}</g>`;
  });
  const { definitions: paints, wall } = wallFor(seed);
  return frame(
    size,
    { width, height },
    { content: people.join(''), x: width / 2, y: height / 2, scale: 1 },
    {
      definitions: paints + definitions.join(''),
      surfaces,
      wall,
    },
  );
}
