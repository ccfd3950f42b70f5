/*
 * Draws dresses, swimwear, underwear and socks as strings of SVG markup. A drawing sets its
 * outline down first, mostly as one half that symmetric completes, and hands it to the brush
 * together with folds and seams. The pieces are then joined into one string, and their order
 * matters: SVG paints later markup over earlier, so straps and linings come first and waistbands
 * last. Where a drawing looks at isBack, it changes the neckline or leaves out parts that belong
 * to the front.
 */
import { MIDDLE, symmetric } from './brush';
import type { Brush } from './brush';
import type { Drawing } from './tops';

/**
 * Fans folds out from a waist to a wider hem and joins their markup; a count of 0 gives an empty
 * string.
 */
const falls = (
  brush: Brush,
  waist: number,
  from: number,
  flare: number,
  to: number,
  count: number,
) =>
  Array.from({ length: count }, (_, at) => {
    // Places each fold in the centre of its slot, on a scale from -1 to 1 whose ends are not
    // reached. With 6 folds the shares run from -0.83 to 0.83; with 7 the fourth is exactly 0.
    const share = ((at + 0.5) / count - 0.5) * 2;
    // The shift moves just the fold's halfway point, by up to 6 units, so folds look uneven while
    // their ends stay evenly spread.
    const shift = brush.random.whole(-6, 6);
    return brush.fold(
      [MIDDLE + share * waist * 0.9, from],
      [MIDDLE + (share * (waist + flare)) / 2 + shift, (from + to) / 2],
      [MIDDLE + share * flare, to],
      15,
      0.9,
    );
  }).join('');

/**
 * The inner side of the back, seen through the front neckline. It reaches 2 units below depth, so
 * the body painted over it leaves no gap along the neckline.
 */
const inside = (brush: Brush, top: number, depth: number, width: number) =>
  brush.form(
    symmetric([
      [0, top + 6],
      [width * 0.6, top + 6, width, top + 2, width, top],
      [width * 0.9, depth - 12, width * 0.5, depth, 0, depth + 2],
    ]),
    { color: brush.tone(-0.4), light: 'none' },
  );

export const dress: Drawing = (brush, isBack) => {
  // A larger y lies lower, so the front neckline is cut 20 units deeper than the back.
  const depth = isBack ? 84 : 104;
  // Half an outline, from the neckline down to the hem, starting and ending at 0 on the middle
  // line. Pairs are corners; six numbers are two control points and the end of a curve.
  const body = symmetric([
    [0, depth],
    [14, depth, 28, depth - 16, 32, 66],
    [46, 70],
    [44, 96, 50, 116, 56, 134],
    [52, 160, 44, 178, 44, 194],
    [52, 236, 74, 290, 84, 336],
    [60, 346, 30, 348, 0, 348],
  ]);
  // The lining is painted before the body, and the waistband last: it spans about 185 to 203 and
  // so covers the folds' upper ends at 196.
  return (
    (isBack ? '' : inside(brush, 66, depth, 32)) +
    brush.form(body, {
      inside:
        falls(brush, 44, 196, 84, 348, 6) +
        brush.fold([96, 130], [118, 150], [130, 190], 13, 0.7) +
        brush.fold([204, 130], [184, 150], [172, 190], 13, 0.7) +
        (isBack ? brush.seam('M150 86V240') : ''),
    }) +
    brush.form(
      symmetric([
        [0, 188],
        [44.5, 185],
        [45, 199],
        [0, 203],
      ]),
      { light: 'round' },
    )
  );
};

export const longDress: Drawing = (brush, isBack) => {
  const hasSlit = brush.random.chance(0.4);
  // Unlike the short dress, this one is cut lower at the back (122) than at the front (92).
  const depth = isBack ? 122 : 92;
  const body = symmetric([
    [0, depth],
    [20, depth, 38, depth - 4, 46, 76],
    [50, 100, 54, 112, 55, 124],
    [50, 150, 42, 166, 42, 184],
    [52, 226, 62, 300, 78, 402],
    [54, 414, 28, 416, 0, 416],
  ]);
  // The straps start at 78, just below the body's upper corners at 76, so the body painted after
  // them hides their ends.
  const straps = ([-1, 1] as const)
    .map(
      (side) =>
        `<path d="M${MIDDLE + side * 44} 78Q${MIDDLE + side * 44} 60 ${MIDDLE + side * 37} 46" stroke="${brush.tone(-0.2)}" stroke-width="4" fill="none"/>`,
    )
    .join('');
  // Folds run to 418 and the slit to 420, a little past the hem at 416, so that neither stops
  // short of the edge. The slit appears on front and back alike.
  return (
    straps +
    brush.form(body, {
      light: 'shine',
      inside:
        falls(brush, 42, 176, 78, 418, 7) +
        brush.fold([112, 96], [146, 122], [186, 100], 12, 0.9) +
        brush.fold([106, 170], [140, 190], [186, 164], 12, 0.6) +
        (hasSlit
          ? `<path d="M186 270C192 320 200 380 206 420H190C188 370 188 320 186 270Z" fill="#000" fill-opacity=".35"/>`
          : ''),
    })
  );
};

export const swimsuit: Drawing = (brush, isBack) => {
  const depth = isBack ? 190 : 132;
  const body = symmetric([
    [0, depth],
    [18, depth, 28, 110, 30, 70],
    [41, 70],
    [42, 110, 50, 130, 52, 150],
    [48, 180, 44, 200, 50, 232],
    [54, 252, 56, 262, 56, 272],
    [36, 290, 18, 316, 14, 346],
    [0, 350],
  ]);
  return brush.form(body, {
    light: 'shine',
    inside:
      brush.fold([100, 170], [140, 190], [196, 176], 12, 0.5) +
      brush.seam('M104 152C130 170 170 170 196 152'),
  });
};

export const bra: Drawing = (brush, isBack) => {
  const cup = (side: 1 | -1) => {
    // Mirrors a point: an offset of 4 lies right of the middle for side 1 and left of it for -1,
    // so one path serves both cups.
    const at = (x: number, y: number) => `${MIDDLE + side * x} ${y}`;
    return brush.form(
      `M${at(4, 232)}C${at(16, 196)} ${at(34, 176)} ${at(56, 150)}C${at(72, 172)} ${at(92, 206)} ${at(92, 226)}C${at(82, 262)} ${at(26, 272)} ${at(4, 232)}Z`,
      {
        inside: brush.seam(`M${at(8, 226)}Q${at(52, 214)} ${at(90, 222)}`),
      },
    );
  };
  const straps = ([-1, 1] as const).map(
    (side) =>
      `<path d="M${MIDDLE + side * 56} 152C${MIDDLE + side * 62} 120 ${MIDDLE + side * 50} 96 ${MIDDLE + side * 44} 84" fill="none" stroke="${brush.tone(-0.15)}" stroke-width="5"/>`,
  );
  const band = brush.form(
    symmetric([
      [0, 238],
      [60, 250, 84, 240, 108, 222],
      [112, 246],
      [84, 264, 40, 270, 0, 254],
    ]),
    { light: 'flat' },
  );
  // The cups come last and cover the straps' lower ends, which stop at 152 near the cups' tips at
  // 150. The back shows straps and band alone.
  return straps.join('') + band + (isBack ? '' : cup(-1) + cup(1));
};

/**
 * The ribbed waistband is a second form, painted over the upper edge of the first. Front and back
 * are the same.
 */
export const briefs: Drawing = (brush) =>
  brush.form(
    symmetric([
      [0, 186],
      [86, 182],
      [90, 200, 90, 214, 90, 226],
      [60, 236, 32, 266, 24, 304],
      [0, 308],
    ]),
    {
      inside:
        brush.seam('M150 206V306') +
        brush.fold([80, 214], [120, 240], [148, 270], 12, 0.6) +
        brush.fold([222, 214], [180, 240], [152, 276], 12, 0.6),
    },
  ) +
  brush.form(
    symmetric([
      [0, 178],
      [87, 174],
      [88, 192],
      [0, 197],
    ]),
    { texture: 'rib' },
  );

export const socks: Drawing = (brush) => {
  const sock = brush.form(
    'M128 96H186C188 160 184 210 190 248C196 276 216 296 220 318C222 344 196 352 174 342C146 326 126 292 126 250C128 200 126 150 128 96Z',
    {
      texture: 'knit',
      inside:
        brush.fold([130, 236], [160, 252], [186, 240], 11) +
        `<path d="M176 346C190 320 204 312 222 314V360H170Z" fill="${brush.tone(-0.25)}"/>`,
    },
  );
  // Starts 6 units above the sock and ends 22 below its upper edge, which it thereby hides.
  const cuff = brush.form('M126 90H188V118H126Z', { texture: 'rib' });
  // Both socks reuse the same markup, so they are identical; the second lies 60 units further left
  // and 26 lower, in front of the first.
  return `<g transform="translate(26 -8)">${sock}${cuff}</g><g transform="translate(-34 18)">${sock}${cuff}</g>`;
};
