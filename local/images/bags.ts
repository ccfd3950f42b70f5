import { MIDDLE, symmetric } from './brush';
import type { Brush } from './brush';
import type { Drawing } from './tops';

const METALS = ['#c9cacc', '#c7a866'] as const;

const ground = (y: number, width: number) =>
  `<ellipse cx="${MIDDLE}" cy="${y}" rx="${width}" ry="9" fill="url(#ground)"/>`;

const ring = (x: number, y: number, metal: string) =>
  `<circle cx="${x}" cy="${y}" r="6" fill="none" stroke="${metal}" stroke-width="3"/><circle cx="${x}" cy="${y}" r="7.4" fill="none" stroke="#000" stroke-opacity=".25" stroke-width=".7"/>`;

/** A leather strap that follows the line `path`. */
const strap = (brush: Brush, path: string, width: number) =>
  brush.form(path, { width, color: brush.tone(-0.06), light: 'shine' });

export const tote: Drawing = (brush, isBack) => {
  const metal = brush.random.pick(METALS);
  const body = symmetric([
    [0, 182],
    [92, 180],
    [98, 240, 100, 300, 96, 352],
    [92, 362, 60, 364, 0, 364],
  ]);
  const handle = 'M106 196C104 96 118 72 150 72C182 72 196 96 194 196';
  return (
    ground(364, 108) +
    `<g transform="translate(4 -8)">${strap(brush, handle, 8)}</g>` +
    brush.form(body, {
      texture: 'grain',
      light: 'flat',
      inside:
        brush.fold([70, 190], [80, 270], [64, 356], 16, 0.8) +
        brush.fold([226, 190], [222, 280], [236, 356], 16, 0.8) +
        brush.seam('M50 196H250', true) +
        (isBack ? brush.seam('M100 230H200V310H100Z', true) : ''),
    }) +
    strap(brush, handle, 8) +
    [106, 194]
      .map(
        (x) => brush.form(`M${x - 8} 186h16v34l-8 7-8-7Z`, { light: 'flat' }) + ring(x, 190, metal),
      )
      .join('') +
    (isBack ? '' : brush.form('M136 226h28v36h-28Z', { color: brush.tone(-0.12), light: 'flat' }))
  );
};

export const shoulderBag: Drawing = (brush, isBack) => {
  const metal = brush.random.pick(METALS);
  const isCrescent = brush.random.chance(0.45);
  const strapLine = 'M62 236C50 110 100 66 150 66C200 66 250 110 238 236';
  const body = isCrescent
    ? symmetric([
        [0, 246],
        [50, 242, 78, 226, 92, 214],
        [112, 250, 104, 344, 0, 346],
      ])
    : symmetric([
        [0, 218],
        [92, 216],
        [100, 250, 102, 310, 98, 336],
        [90, 346, 40, 348, 0, 348],
      ]);
  const flapShape = symmetric([
    [0, 212],
    [90, 212],
    [98, 232, 100, 262, 92, 286],
    [70, 298, 40, 304, 0, 304],
  ]);
  const clasp = `<rect x="${MIDDLE - 11}" y="290" width="22" height="19" rx="3" fill="${metal}"/><rect x="${MIDDLE - 11}" y="290" width="22" height="7" rx="3" fill="#fff" fill-opacity=".45"/><rect x="${MIDDLE - 3}" y="299" width="6" height="6" rx="1" fill="#000" fill-opacity=".35"/>`;
  return (
    ground(347, 104) +
    strap(brush, strapLine, isCrescent ? 13 : 7) +
    brush.form(body, {
      light: 'shine',
      inside:
        brush.fold([90, 250], [110, 300], [96, 344], 14) +
        brush.fold([212, 250], [200, 300], [208, 344], 14) +
        (isCrescent ? brush.seam('M64 236C110 262 190 262 236 236', true) : ''),
    }) +
    (isCrescent || isBack
      ? ''
      : brush.form(flapShape, {
          light: 'shine',
          inside: brush.seam(
            'M60 214C52 240 52 264 62 280C100 300 200 300 238 280C248 264 248 240 240 214',
            true,
          ),
        }) + clasp) +
    [62, 238].map((x) => ring(x, isCrescent ? 226 : 228, metal)).join('')
  );
};

export const backpack: Drawing = (brush, isBack) => {
  const body = symmetric([
    [0, 118],
    [44, 118, 74, 136, 80, 180],
    [86, 240, 86, 320, 80, 356],
    [70, 368, 40, 368, 0, 368],
  ]);
  const front = symmetric([
    [0, 252],
    [60, 252],
    [66, 290, 66, 330, 62, 352],
    [40, 358, 20, 358, 0, 358],
  ]);
  const zip = (path: string) =>
    `<path d="${path}" fill="none" stroke="${brush.tone(-0.55)}" stroke-width="4"/><path d="${path}" fill="none" stroke="#bbb" stroke-width="1.3" stroke-dasharray="1.4 1.1"/>`;
  return (
    ground(366, 92) +
    strap(brush, 'M130 122C128 90 172 90 170 122', 8) +
    brush.form(body, {
      texture: 'weave',
      inside:
        brush.fold([80, 180], [100, 240], [84, 350], 15) +
        brush.fold([216, 170], [206, 240], [222, 340], 15) +
        zip('M82 214C84 150 120 138 150 138C180 138 216 150 218 214'),
    }) +
    (isBack
      ? strap(brush, 'M122 134C96 190 96 290 112 360', 18) +
        strap(brush, 'M178 134C204 190 204 290 188 360', 18)
      : brush.form(front, { texture: 'weave', inside: zip('M94 268H206') }) +
        brush.form('M134 190h32v20h-32Z', { color: brush.tone(-0.2), light: 'flat' }))
  );
};

export const pouch: Drawing = (brush) => {
  const body = symmetric([
    [0, 190],
    [104, 190],
    [110, 230, 110, 290, 104, 318],
    [90, 328, 40, 330, 0, 330],
  ]);
  return (
    ground(330, 112) +
    brush.form(body, {
      texture: 'grain',
      light: 'shine',
      inside:
        brush.fold([70, 204], [100, 260], [76, 326], 18) +
        brush.fold([226, 204], [196, 262], [218, 326], 18),
    }) +
    `<path d="M48 200H252" stroke="${brush.tone(-0.55)}" stroke-width="6"/><path d="M48 200H252" stroke="#c9cacc" stroke-width="2" stroke-dasharray="1.6 1.2"/>` +
    strap(brush, 'M250 200C276 214 276 262 254 282', 6) +
    `<path d="M240 196l16 3v7l-16-2Z" fill="#c9cacc"/>`
  );
};

export const wallet: Drawing = (brush, isBack) => {
  const body = symmetric([
    [0, 178],
    [86, 178],
    [94, 180, 96, 184, 96, 190],
    [96, 306],
    [96, 314, 92, 318, 84, 318],
    [0, 318],
  ]);
  return (
    ground(320, 102) +
    brush.form(body, {
      texture: 'grain',
      light: 'shine',
      inside: brush.seam('M62 186H238V310H62Z', true),
    }) +
    (isBack
      ? ''
      : brush.form('M54 240H196C214 240 214 266 196 266H54Z', { light: 'flat' }) +
        `<circle cx="192" cy="253" r="6.5" fill="#c9cacc"/><circle cx="190" cy="251" r="2" fill="#fff"/>`)
  );
};
