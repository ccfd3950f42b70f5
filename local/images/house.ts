/*
 * Draws things for the home, and a baby's suit, as strings of SVG markup. Most begin with a soft
 * shadow on the ground, then add their parts from back to front, since later markup covers
 * earlier. Round objects are given as half an outline for symmetric, others as whole paths.
 * Colours come from the brush, as tones of the product's own colour, or are fixed for details such
 * as flames, pages and labels.
 */
import { MIDDLE, symmetric } from './brush';
import type { Brush, Half } from './brush';
import type { Drawing } from './tops';

/**
 * The fill refers to a gradient with the id ground, which the picture around the drawing has to
 * define.
 */
const ground = (y: number, width: number) =>
  `<ellipse cx="${MIDDLE}" cy="${y}" rx="${width}" ry="10" fill="url(#ground)"/>`;

/**
 * Everything follows from the width: at 56 the label is about 40 high, its text is 8.5 in size and
 * sits 23.5 below the upper edge.
 */
const label = (text: string, y: number, width = 56, color = '#f4f2ec') =>
  `<rect x="${MIDDLE - width / 2}" y="${y}" width="${width}" height="${width * 0.72}" fill="${color}"/><text x="${MIDDLE}" y="${y + width * 0.42}" font-family="Georgia,serif" font-size="${width / 6.6}" letter-spacing="1.4" text-anchor="middle" fill="#3b3936">${text}</text>`;

/**
 * The wick is drawn twice: the wax surface, an ellipse from 185 to 207, covers the lower end of
 * the first one, so a second goes on top.
 */
export const candle: Drawing = (brush) =>
  ground(340, 78) +
  `<path d="M150 176c-9-14 1-22 0-36c13 12 13 28 0 36Z" fill="#f0b455"/><path d="M150 176c-4-8 0-12 0-18c6 6 5 14 0 18Z" fill="#fff3cf"/><path d="M150 172v22" stroke="#3a332c" stroke-width="2.4"/>` +
  brush.form(
    symmetric([
      [0, 196],
      [68, 196],
      [68, 330],
      [66, 342, 30, 344, 0, 344],
    ]),
    { light: 'round' },
  ) +
  `<ellipse cx="150" cy="196" rx="68" ry="11" fill="${brush.tone(0.3)}"/><ellipse cx="150" cy="197" rx="59" ry="8" fill="#f3e8d2"/><path d="M150 178v18" stroke="#3a332c" stroke-width="2.4"/>` +
  label('No 12', 248);

/**
 * Half outlines. The second point of each must be a plain corner at the rim, because vase reads
 * the rim's half width and height from it.
 */
const VASES: readonly Half[] = [
  [
    [0, 120],
    [22, 120],
    [20, 160, 26, 176, 50, 206],
    [84, 246, 74, 318, 46, 350],
    [0, 352],
  ],
  [
    [0, 130],
    [46, 130],
    [30, 160, 28, 186, 60, 226],
    [74, 262, 62, 320, 40, 350],
    [0, 352],
  ],
  [
    [0, 150],
    [18, 150],
    [20, 176, 74, 190, 78, 260],
    [78, 316, 54, 346, 36, 350],
    [0, 352],
  ],
];

export const vase: Drawing = (brush) => {
  const shape = brush.random.pick(VASES);
  // Skips the first point and takes the rim from the second: the first shape gives 22 and 120,
  // hence an opening 22 by 4.4. The defaults stand in if a shape has no such point.
  const [, [rim = 20, top = 130] = []] = shape;
  // About half of the vases hold dried stems, which start at the rim's height, whichever shape was
  // picked.
  const stems = brush.random.chance(0.5)
    ? `<path d="M146 ${top}C140 80 120 60 106 44M152 ${top}C156 86 176 64 186 30M150 ${top}C150 90 148 70 150 52" stroke="#6e6547" stroke-width="2.4" fill="none"/>${[
        [106, 42],
        [186, 28],
        [150, 48],
        [124, 62],
        [174, 56],
      ]
        .map(([x, y]) => `<ellipse cx="${x}" cy="${y}" rx="9" ry="13" fill="#c9b48a"/>`)
        .join('')}`
    : '';
  // The opening is painted last, over the stems' lower ends and the vase's upper edge.
  return (
    ground(352, 72) +
    stems +
    brush.form(symmetric(shape), { light: 'round' }) +
    `<ellipse cx="150" cy="${top}" rx="${rim}" ry="${rim * 0.2}" fill="${brush.tone(-0.5)}" stroke="${brush.tone(0.3)}" stroke-width="1.6"/>`
  );
};

/**
 * The glow comes before base and shade and so shines from behind them. The shade reaches down to
 * 222 and hides the top of the base at 216.
 */
export const lamp: Drawing = (brush) =>
  ground(380, 66) +
  '<radialGradient id="glow"><stop stop-color="#ffe6b0" stop-opacity=".65"/><stop offset="1" stop-color="#ffe6b0" stop-opacity="0"/></radialGradient><ellipse cx="150" cy="170" rx="148" ry="130" fill="url(#glow)"/>' +
  brush.form(
    symmetric([
      [0, 216],
      [9, 216],
      [10, 250, 44, 262, 44, 306],
      [44, 346, 34, 370, 30, 378],
      [0, 380],
    ]),
    { light: 'round' },
  ) +
  brush.form(
    symmetric([
      [0, 96],
      [50, 96],
      [84, 210],
      [60, 220, 30, 222, 0, 222],
    ]),
    { color: '#f4ead6', light: 'round' },
  );

export const blanket: Drawing = (brush) => {
  // One fold of the blanket, from 34 above y to 10 below it. Folds are 42 apart and 44 high, so
  // neighbours overlap by 2 and leave no gap.
  const layer = (y: number, shade: number) =>
    brush.form(
      `M54 ${y}C52 ${y - 20} 60 ${y - 34} 78 ${y - 34}H230C246 ${y - 34} 250 ${y - 20} 248 ${y}C246 ${y + 8} 240 ${y + 10} 232 ${y + 10}H70C60 ${y + 10} 55 ${y + 8} 54 ${y}Z`,
      { texture: 'knit', color: brush.tone(shade), light: 'flat' },
    );
  // Threads stand at 68, 73 and so on up to 233, in a single path. They start at 336, beneath the
  // lowest fold, which ends at 340.
  const fringe = `<path d="${Array.from({ length: 34 }, (_, at) => `M${68 + at * 5} 336v18`).join('')}" stroke="${brush.tone(-0.15)}" stroke-width="2"/>`;
  // Built from the bottom up, so that each fold lies over the one below, and lighter towards the
  // top.
  return (
    ground(352, 112) +
    fringe +
    layer(330, -0.1) +
    layer(288, 0) +
    layer(246, 0.06) +
    layer(204, 0.1)
  );
};

/**
 * Each of the four folds runs from a corner towards the centre, as if the filling pulled the
 * cloth.
 */
export const cushion: Drawing = (brush) =>
  ground(338, 104) +
  brush.form(
    'M52 150C90 160 210 160 248 150C240 190 240 290 250 332C210 322 90 322 50 332C60 290 60 190 52 150Z',
    {
      texture: 'weave',
      light: 'shine',
      inside:
        brush.fold([56, 156], [100, 190], [130, 230], 18, 0.8) +
        brush.fold([244, 156], [200, 190], [176, 226], 18, 0.8) +
        brush.fold([54, 328], [100, 300], [128, 260], 18, 0.8) +
        brush.fold([246, 328], [206, 300], [172, 262], 18, 0.8),
    },
  );

export const mug: Drawing = (brush) =>
  ground(322, 84) +
  brush.form('M206 214C262 206 262 294 204 290', { width: 15 }) +
  brush.form('M82 190H218C220 240 214 296 204 320C190 328 110 328 96 320C86 296 80 240 82 190Z') +
  `<ellipse cx="150" cy="190" rx="68" ry="12" fill="${brush.tone(0.25)}"/><ellipse cx="150" cy="191" rx="61" ry="9" fill="${brush.tone(-0.55)}"/>`;

/**
 * The stopper ends at 139 and is painted over the bottle's upper edge at 132, which closes the
 * join.
 */
export const bottle: Drawing = (brush) =>
  ground(374, 56) +
  brush.form(
    symmetric([
      [0, 132],
      [24, 132],
      [26, 160, 48, 168, 48, 200],
      [48, 360],
      [46, 374, 24, 376, 0, 376],
    ]),
    { light: 'round' },
  ) +
  brush.form(
    symmetric([
      [0, 92],
      [26, 92],
      [28, 136],
      [0, 139],
    ]),
    { color: '#b99268', light: 'round' },
  ) +
  `<path d="M150 232v60" stroke="${brush.tone(0.5)}" stroke-width="1.4"/>`;

/**
 * The pages are drawn first and stick out 8 to 10 units to the right of the cover and 4 below it.
 * The title is light on the exact colour '#26262a' and dark on others.
 */
export const book: Drawing = (brush) =>
  ground(352, 92) +
  brush.form('M74 120L226 112L232 346L78 354Z', { color: '#efe9dc', light: 'flat' }) +
  brush.form('M66 118L218 110L222 342L70 350Z', {
    texture: 'weave',
    light: 'flat',
    inside: brush.seam('M80 112V352'),
  }) +
  `<rect x="100" y="158" width="88" height="104" fill="#d8d2c6"/><path d="M100 262L132 214L152 238L168 222L188 262Z" fill="#8d877b"/><circle cx="166" cy="186" r="9" fill="#f4efe2"/>` +
  `<text x="144" y="300" font-family="Georgia,serif" font-size="13" letter-spacing="3" text-anchor="middle" fill="${brush.tone(brush.color === '#26262a' ? 0.8 : -0.65)}">INTERIORS</text>`;

/**
 * An ellipse made of two half arcs, out by twice rx and back again, turned around its own centre.
 * Positive turns go clockwise.
 */
const limb = (brush: Brush, cx: number, cy: number, rx: number, ry: number, turn = 0) =>
  `<g transform="rotate(${turn} ${cx} ${cy})">${brush.form(`M${cx - rx} ${cy}a${rx} ${ry} 0 1 0 ${rx * 2} 0a${rx} ${ry} 0 1 0 ${-rx * 2} 0Z`, { texture: 'knit' })}</g>`;

/**
 * The order decides what overlaps: the head comes last and covers the lower ends of the ears and
 * the top of the body, and the feet lie over the body.
 */
export const plush: Drawing = (brush) =>
  ground(362, 88) +
  limb(brush, 118, 104, 15, 46, -10) +
  limb(brush, 182, 104, 15, 46, 10) +
  limb(brush, 94, 262, 18, 42, 28) +
  limb(brush, 206, 262, 18, 42, -28) +
  limb(brush, 150, 280, 58, 68) +
  limb(brush, 112, 342, 26, 20) +
  limb(brush, 188, 342, 26, 20) +
  limb(brush, 150, 176, 54, 48) +
  '<circle cx="132" cy="172" r="4.6" fill="#28231f"/><circle cx="168" cy="172" r="4.6" fill="#28231f"/><path d="M146 188h8l-4 5Z" fill="#8a5b4d"/><path d="M150 193v6" stroke="#8a5b4d" stroke-width="1.6"/>';

export const babygrow: Drawing = (brush, isBack) => {
  // Runs from the neck over shoulder, sleeve and side to the foot, then back up the inner leg to
  // 272, where the mirrored halves meet and leave two legs.
  const body = symmetric([
    [0, 112],
    [14, 112, 24, 106, 28, 92],
    [50, 98, 60, 104, 66, 112],
    [92, 140, 104, 176, 108, 206],
    [86, 216],
    [78, 190, 68, 176, 62, 168],
    [62, 230],
    [66, 290, 66, 330, 58, 364],
    [26, 368],
    [22, 320, 10, 280, 0, 272],
  ]);
  // Seven snaps, 20 apart, from 128 to 248.
  const snaps = Array.from(
    { length: 7 },
    (_, at) => `<circle cx="150" cy="${128 + at * 20}" r="3" fill="#f4f2ec" stroke="#0003"/>`,
  ).join('');
  // The ribbed collar covers the body's neck edge. Seam and snaps belong to the front.
  return (
    brush.form(body, {
      inside:
        brush.fold([96, 176], [120, 220], [112, 300], 16, 0.7) +
        brush.fold([204, 176], [186, 220], [192, 300], 16, 0.7),
    }) +
    brush.form(
      symmetric([
        [0, 120],
        [20, 120, 32, 112, 35, 94],
        [27, 90],
        [24, 106, 14, 112, 0, 112],
      ]),
      { texture: 'rib', light: 'flat' },
    ) +
    (isBack ? '' : brush.seam('M156 122V270') + snaps)
  );
};
