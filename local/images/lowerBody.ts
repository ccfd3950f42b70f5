/*
 * Draws trousers, jeans, shorts and skirts as strings of SVG, from the front or the back. The
 * three garments with legs choose a `Legs` cut and pass it to `legs`, which outlines both sides
 * with `legPath` and adds creases. The skirt builds its own outline and folds. Waistband, loops,
 * seams and button follow as further strings, and later strings are painted over earlier ones, so
 * the order of the sums matters. `TOP` ties the waist of these pieces together.
 */
import { MIDDLE, symmetric } from './brush';
import type { Brush, FormOptions } from './brush';
import type { Drawing } from './tops';

/**
 * `waist`, `hip`, `outer` and `inner` are distances from the middle of the drawing, and are
 * mirrored for the other leg. `hem` and `crotch` are y positions, so the inner leg's length is
 * `hem - crotch`.
 */
type Legs = {
  waist: number;
  hip: number;
  outer: number;
  inner: number;
  hem: number;
  crotch: number;
};

const TOP = 58;

/**
 * Goes down the outer side, along the hem and back up the inner side. It starts and ends at -0.5,
 * just across the middle, so the two legs overlap by one unit and leave no gap.
 */
function legPath({ waist, hip, outer, inner, hem, crotch }: Legs, side: 1 | -1): string {
  const at = (x: number, y: number) => `${MIDDLE + side * x} ${y}`;
  const length = hem - crotch;
  return [
    `M${at(-0.5, TOP + 6)}`,
    `L${at(waist, TOP)}`,
    `C${at(waist + 7, TOP + 36)} ${at(hip, TOP + 60)} ${at(hip, crotch - 6)}`,
    `C${at(hip, crotch + length * 0.3)} ${at(outer, hem - length * 0.45)} ${at(outer, hem)}`,
    `Q${at((outer + inner) / 2, hem + 5)} ${at(inner, hem + 1)}`,
    `C${at(inner - 1, hem - length * 0.45)} ${at(6, crotch + length * 0.25)} ${at(-0.5, crotch)}Z`,
  ].join('');
}

function legs(
  brush: Brush,
  cut: Legs,
  options: FormOptions,
  inside: (side: 1 | -1) => string,
): string {
  const { hip, outer, inner, hem, crotch } = cut;
  return ([-1, 1] as const)
    .map((side) => {
      const x = (value: number) => MIDDLE + side * value;
      const knee = (crotch + hem) / 2;
      // The first two folds spread from the crotch. The other three belong to the knee and the
      // lower leg, and need a leg longer than 90 units: trousers have 232 or 228, but shorts have
      // 76 and go without.
      const creases =
        brush.fold(
          [x(2), crotch - 4],
          [x(hip * 0.4), crotch + 4],
          [x(hip * 0.8), crotch - 22],
          13,
          0.6,
        ) +
        brush.fold([x(0), crotch], [x(16), crotch + 30], [x(hip * 0.5), crotch + 40], 13, 0.4) +
        (hem - crotch > 90
          ? brush.fold(
              [x(outer - 2), knee - 8],
              [x((outer + inner) / 2), knee + 8],
              [x(inner + 9), knee - 6],
              13,
              0.45,
            ) +
            brush.fold(
              [x(hip * 0.6), crotch + 60],
              [x((outer + inner) / 2 + 3), knee + 40],
              [x((outer + inner) / 2), hem + 2],
              12,
              0.8,
            ) +
            brush.fold(
              [x(outer - 1), hem - 26],
              [x((outer + inner) / 2), hem - 12],
              [x(inner + 9), hem - 24],
              11,
              0.5,
            )
          : '');
      // `inside` comes after the spread, so an `inside` in `options` would be lost. Extra details
      // for a leg must come through the callback.
      return brush.form(legPath(cut, side), { ...options, inside: creases + inside(side) });
    })
    .join('');
}

/**
 * The spread comes last, so a caller can replace the round light. `height` moves the lower edge,
 * while the upper edge stays at `TOP`.
 */
function waistband(brush: Brush, waist: number, height: number, options: FormOptions = {}): string {
  const path = symmetric([
    [0, TOP - 4],
    [waist * 0.5, TOP - 4, waist * 0.8, TOP - 6, waist - 0.5, TOP - 8],
    [waist + 1.5, TOP + height - 8],
    [waist * 0.7, TOP + height - 3, waist * 0.4, TOP + height - 2, 0, TOP + height - 2],
  ]);
  return brush.form(path, { light: 'round', ...options });
}

/**
 * The shares are parts of the half waist, so the loops move with the cut. With a waist of 42, the
 * outer ones are centred about 30 units from the middle.
 */
const loops = (brush: Brush, waist: number, height: number) =>
  [-0.72, -0.3, 0.3, 0.72]
    .map((share) =>
      brush.form(`M${MIDDLE + waist * share - 2} ${TOP - 7}h4v${height + 3}h-4Z`, {
        light: 'flat',
      }),
    )
    .join('');

const button = (color: string) =>
  `<circle cx="${MIDDLE}" cy="${TOP + 4}" r="3.4" fill="${color}"/><circle cx="${MIDDLE - 1}" cy="${TOP + 3}" r="1.1" fill="#fff" fill-opacity=".6"/>`;

export const trousers: Drawing = (brush, isBack) => {
  const isWide = brush.random.chance(0.5);
  const cut: Legs = isWide
    ? { waist: 42, hip: 60, outer: 68, inner: 12, hem: 404, crotch: 172 }
    : { waist: 42, hip: 57, outer: 48, inner: 16, hem: 398, crotch: 170 };
  // The pressed fold ends halfway between the two sides of the hem, 40 units from the middle for
  // the wide cut. Pocket seams differ between back and front.
  const press = (side: 1 | -1) =>
    brush.fold(
      [MIDDLE + side * 29, 82],
      [MIDDLE + side * 33, 240],
      [MIDDLE + side * ((cut.outer + cut.inner) / 2), cut.hem + 4],
      9,
      1.1,
    ) +
    (isBack
      ? brush.seam(`M${MIDDLE + side * 16} 104h${side * 24}`)
      : brush.seam(`M${MIDDLE + side * 38} 74L${MIDDLE + side * 54} 122`));
  // The waistband covers the upper ends of the legs, and the loops lie on the waistband. The fly
  // and its button belong to the front.
  return (
    legs(brush, cut, {}, press) +
    waistband(brush, cut.waist, 18) +
    loops(brush, cut.waist, 16) +
    (isBack
      ? ''
      : brush.seam(`M${MIDDLE} 70V150Q${MIDDLE + 12} 142 ${MIDDLE + 12} 120V70`) +
        button(brush.tone(-0.5)))
  );
};

export const jeans: Drawing = (brush, isBack) => {
  const cut: Legs = brush.random.pick([
    { waist: 41, hip: 56, outer: 50, inner: 14, hem: 400, crotch: 166 },
    { waist: 41, hip: 57, outer: 62, inner: 12, hem: 404, crotch: 168 },
  ]);
  // The pale ellipses are filled with the gradient `worn`, whose definition is in the markup
  // returned below. Both ids must stay the same.
  const worn = (side: 1 | -1) => {
    const x = MIDDLE + side * 32;
    return (
      `<ellipse cx="${x}" cy="200" rx="17" ry="62" fill="url(#worn)"/><ellipse cx="${x + side * 3}" cy="310" rx="14" ry="44" fill="url(#worn)" fill-opacity=".6"/>` +
      (isBack
        ? brush.seam(
            `M${MIDDLE + side * 12} 104h${side * 32}l${side * 2} 30l${side * -17} 11l${side * -17} -9Z`,
            true,
          )
        : brush.seam(
            `M${MIDDLE + side * 12} 72C${MIDDLE + side * 14} 92 ${MIDDLE + side * 34} 100 ${MIDDLE + side * 52} 100`,
            true,
          )) +
      brush.seam(`M${MIDDLE + side * (cut.outer + 4)} ${cut.hem - 8}H${MIDDLE}`, true)
    );
  };
  return (
    '<radialGradient id="worn"><stop stop-color="#fff" stop-opacity=".2"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>' +
    legs(brush, cut, { texture: 'twill' }, worn) +
    waistband(brush, cut.waist, 17, { texture: 'twill' }) +
    loops(brush, cut.waist, 15) +
    (isBack
      ? `<rect x="${MIDDLE + 14}" y="${TOP - 2}" width="20" height="13" fill="#a9794a" stroke="#6d4a2a" stroke-width=".6"/>`
      : brush.seam(`M${MIDDLE} 70V146Q${MIDDLE + 12} 138 ${MIDDLE + 12} 118V70`, true) +
        button('#b98d55'))
  );
};

export const shorts: Drawing = (brush, isBack) => {
  const cut: Legs = { waist: 54, hip: 74, outer: 82, inner: 8, hem: 232, crotch: 156 };
  const ties = `<path d="M${MIDDLE - 4} 70q-8 24-4 44M${MIDDLE + 5} 70q10 20 5 40" stroke="${brush.tone(0.4)}" stroke-width="2.2" fill="none"/>`;
  // The seam follows the curve of the hem a few units above it. Its y positions are fixed, so they
  // must move when `cut.hem` does.
  const hem = (side: 1 | -1) =>
    brush.seam(`M${MIDDLE + side * 84} 224Q${MIDDLE + side * 40} 230 ${MIDDLE} 226`);
  return (
    legs(brush, cut, {}, hem) +
    waistband(brush, cut.waist, 20, { texture: 'rib' }) +
    (isBack ? '' : ties)
  );
};

export const skirt: Drawing = (brush, isBack) => {
  const isPleated = brush.random.chance(0.5);
  const [hip, hem, flare] = isPleated
    ? [66, 316, 108]
    : brush.random.pick([
        [60, 300, 58],
        [62, 372, 82],
      ]);
  // The hip curve passes through `hip` at 12 percent of the flare on both sides, which lets it
  // continue smoothly into the lower part. A pleated skirt goes from 60.96 to 71.04 there, and a
  // `flare` smaller than `hip` narrows the skirt instead.
  const path = symmetric([
    [0, TOP + 4],
    [46, TOP],
    [50, TOP + 30, hip - (flare - hip) * 0.12, TOP + 62, hip + (flare - hip) * 0.12, TOP + 96],
    [hip + (flare - hip) * 0.4, TOP + 134, flare, hem - 60, flare, hem - 4],
    [flare * 0.6, hem + 8, flare * 0.3, hem + 10, 0, hem + 10],
  ]);
  const count = isPleated ? 13 : 5;
  const falls = Array.from({ length: count }, (_, at) => {
    // The centre of each fold's strip, from -0.5 to 0.5. Five folds give -0.4, -0.2, 0, 0.2 and
    // 0.4, and multiplying by growing widths makes them fan out towards the hem.
    const share = (at + 0.5) / count - 0.5;
    return brush.fold(
      [MIDDLE + share * 78, TOP + (isPleated ? 10 : 60)],
      [MIDDLE + share * (hip + flare) * 0.95, (TOP + hem) / 2],
      [MIDDLE + share * 2 * flare, hem + 10],
      isPleated ? 10 : 18,
      isPleated ? 1.3 : 0.9,
    );
  }).join('');
  const zip = isBack ? brush.seam(`M${MIDDLE} ${TOP + 8}V${TOP + 96}`) : '';
  // The waistband's half width of 46 repeats the width of the outline at `TOP`, so change both
  // together.
  return brush.form(path, { inside: falls + zip }) + waistband(brush, 46, 15);
};
