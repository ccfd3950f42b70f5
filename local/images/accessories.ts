/*
 * Draws accessories as strings of SVG markup. A drawing joins its parts in painting order, so
 * later parts cover earlier ones, and many parts overlap on purpose to hide where they meet.
 * Shaded parts go through `brush.form`; small details with plain fills or strokes are written as
 * raw SVG. Where a product can look different, `brush.random` chooses the variant. Most
 * coordinates are laid out around x = 150.
 */
import { MIDDLE, symmetric } from './brush';
import type { Brush } from './brush';
import type { Drawing } from './tops';

/**
 * The shadow on the floor. `width` is a radius, so 110 gives an ellipse 220 wide. The fill refers
 * to a gradient with the id "ground", which the surrounding SVG has to define. Drawings put this
 * first so that the object covers it.
 */
const ground = (y: number, width: number, x = MIDDLE) =>
  `<ellipse cx="${x}" cy="${y}" rx="${width}" ry="8" fill="url(#ground)"/>`;

const metalTube = (brush: Brush, path: string, width: number) =>
  brush.form(path, { width, light: 'shine' });

/**
 * Starts at the leftmost point and returns to it in two half arcs. `across` and `down` are radii:
 * `oval(150, 230, 63, 63)` starts at x = 87, goes 126 to the right and comes back, which makes a
 * circle.
 */
const oval = (x: number, y: number, across: number, down: number) =>
  `M${x - across} ${y}a${across} ${down} 0 0 1 ${2 * across} 0a${across} ${down} 0 0 1 ${-2 * across} 0Z`;

export const belt: Drawing = (brush) => {
  // A ring flattened to 52 % of its width, as if seen at an angle: radius 92 across is about 48
  // down.
  const coil = (radius: number, shade: number) =>
    brush.form(oval(150, 236, radius, radius * 0.52), {
      width: 24,
      color: brush.tone(shade),
      light: 'shine',
    });
  // The large coil comes first, then the small one, then the loose end in front of both. The
  // buckle lies on top, turned around its own centre at 218, 285.
  return (
    ground(300, 110) +
    coil(92, -0.14) +
    coil(62, -0.06) +
    brush.form(
      'M48 226C60 266 96 290 150 292C190 292 222 280 238 262L244 292C220 312 190 322 150 322C92 320 52 294 46 254Z',
      {
        light: 'shine',
        inside: brush.seam('M52 256C70 296 110 312 150 313C190 313 222 302 242 286', true),
      },
    ) +
    `<rect x="200" y="262" width="36" height="46" rx="5" fill="none" stroke="#c9b070" stroke-width="6.5" transform="rotate(-22 218 285)"/><path d="M204 292L240 276" stroke="#c9b070" stroke-width="4.5"/>`
  );
};

/**
 * The cuff is drawn second and begins at about y = 240 to 250, while the crown reaches down to 262
 * to 276. This overlap hides the crown's lower edge.
 */
export const beanie: Drawing = (brush) =>
  brush.form(
    symmetric([
      [0, 122],
      [60, 122, 88, 178, 90, 262],
      [0, 276],
    ]),
    {
      texture: 'rib',
      inside:
        brush.fold([96, 150], [120, 200], [110, 260], 16) +
        brush.fold([200, 150], [184, 200], [196, 262], 16),
    },
  ) +
  brush.form(
    symmetric([
      [0, 250],
      [94, 240],
      [98, 264, 98, 284, 95, 302],
      [60, 314, 30, 316, 0, 316],
    ]),
    { texture: 'rib' },
  ) +
  `<rect x="138" y="276" width="24" height="17" fill="#f3f1ec"/>`;

export const cap: Drawing = (brush, isBack) => {
  const crown = 'M70 260C64 176 110 140 162 142C214 144 248 186 246 258C190 274 120 276 70 260Z';
  const peak = 'M72 254C40 260 16 286 22 302C60 296 110 292 168 274C130 276 96 268 72 254Z';
  const both =
    ground(300, 112) +
    brush.form(crown, {
      texture: 'weave',
      inside:
        brush.seam('M156 142C130 180 120 226 124 270', true) +
        brush.seam('M164 142C200 180 210 226 206 268', true),
    }) +
    `<ellipse cx="160" cy="143" rx="7" ry="3.5" fill="${brush.tone(-0.3)}"/>` +
    brush.form(peak, {
      texture: 'weave',
      light: 'flat',
      inside: brush.seam('M28 292C70 284 110 282 150 272', true),
    });
  // The back view is the same picture mirrored, with x becoming 300 - x: the tip of the peak moves
  // from 22 to 278.
  return isBack ? `<g transform="matrix(-1 0 0 1 300 0)">${both}</g>` : both;
};

export const scarf: Drawing = (brush) => {
  // Decided once and passed to all three parts, so the two ends and the loop match. The upright
  // lines come in pairs, at 104 and 122 for the left end and at 186 and 204 for the right one.
  const checks = brush.random.chance(0.45)
    ? `<path d="${[0, 1, 2, 3, 4, 5, 6, 7, 8, 9].map((at) => `M60 ${110 + at * 30}H240`).join('')}" stroke="${brush.tone(0.35)}" stroke-width="6" stroke-opacity=".6"/><path d="M104 90V400M122 90V400M186 90V400M204 90V400" stroke="${brush.tone(-0.35)}" stroke-width="4" stroke-opacity=".6"/>`
    : '';
  // Eleven threads, 5.4 apart, span 54: from x = 92 they reach 146, within the end that runs from
  // 90 to 150. They start 2 above the end's lower edge and are painted before it, so no gap shows.
  const fringe = (x: number, y: number) =>
    `<path d="${Array.from({ length: 11 }, (_, at) => `M${x + at * 5.4} ${y}v20`).join('')}" stroke="${brush.tone(-0.12)}" stroke-width="2.2"/>`;
  // The loop comes last because it has to cover the upper edges of both hanging ends, at y = 120
  // and 130.
  return (
    fringe(92, 374) +
    fringe(156, 346) +
    brush.form('M154 130H214C216 210 218 280 214 348H154Z', {
      texture: 'weave',
      inside: checks + brush.fold([184, 150], [190, 250], [184, 348], 14),
    }) +
    brush.form('M90 120H150C152 210 152 300 150 376H90C88 290 88 200 90 120Z', {
      texture: 'weave',
      inside: checks + brush.fold([112, 150], [118, 250], [110, 376], 14),
    }) +
    brush.form(
      'M78 118C76 80 110 62 152 62C196 62 226 82 224 118C222 150 190 160 150 160C112 160 80 150 78 118Z',
      {
        texture: 'weave',
        inside:
          checks +
          brush.fold([84, 100], [150, 140], [218, 100], 16) +
          brush.fold([90, 84], [150, 106], [212, 84], 12),
      },
    )
  );
};

export const gloves: Drawing = (brush) => {
  // One glove, whose cuff starts at y = 296, just above the hand's lower edge at 300, to cover the
  // join.
  const one =
    brush.form(
      'M108 300C104 250 98 220 100 180C100 160 112 160 114 176L118 214L120 130C120 114 134 114 135 130L138 206L142 116C143 102 157 102 157 117L157 206L164 126C166 112 179 114 178 129L172 214C176 206 186 196 194 198C202 202 192 222 184 236C176 256 174 280 174 300Z',
      {
        light: 'shine',
        inside: brush.seam('M132 216V250M148 214V252M164 218V250'),
      },
    ) + brush.form('M104 296H178V336H104Z', { texture: 'rib' });
  // The second glove is the first one mirrored, with x becoming 262 - x, and sits 42 lower, partly
  // over the first. The thumb at x = 194 lands at 228 on one and at 68 on the other, so the thumbs
  // point outwards.
  return `<g transform="translate(34 -22)">${one}</g><g transform="matrix(-1 0 0 1 262 20)">${one}</g>`;
};

export const sunglasses: Drawing = (brush) => {
  const isRound = brush.random.chance(0.4);
  // Both outlines are closed and centred on `x`, so the same path serves for the glass and for the
  // strokes of the frame.
  const lens = (x: number) =>
    isRound
      ? `M${x - 46} 224a46 44 0 1 0 92 0a46 44 0 1 0 -92 0Z`
      : `M${x - 50} 192C${x - 20} 184 ${x + 24} 184 ${x + 50} 192C${x + 54} 226 ${x + 40} 262 ${x} 262C${x - 40} 262 ${x - 54} 226 ${x - 50} 192Z`;
  const glass = brush.random.pick(['#2b2d2e', '#4b3a2c', '#33423d']);
  const glare = (x: number) =>
    `<path d="M${x - 30} 250L${x + 6} 190h14L${x - 14} 258Z" fill="#fff" fill-opacity=".16"/>`;
  // `side` mirrors the arm around the middle: -1 is the left one, 1 the right one.
  const temple = (side: 1 | -1) =>
    `<path d="M${MIDDLE + side * 116} 204L${MIDDLE + side * 92} 160" stroke="${brush.tone(-0.35)}" stroke-width="7" stroke-linecap="round"/>`;
  // The arms come first so that the frame covers their lower ends. Each frame is one path stroked
  // three times, from wide to narrow: 8.5 over 11 leaves an edge of 1.25 on both sides, and the
  // thin line on top is the highlight.
  return (
    ground(276, 112) +
    temple(-1) +
    temple(1) +
    [92, 208]
      .map(
        (x) =>
          `<path d="${lens(x)}" fill="${glass}"/>${glare(x)}<path d="${lens(x)}" fill="none" stroke="${brush.tone(-0.4)}" stroke-width="11"/><path d="${lens(x)}" fill="none" stroke="${brush.color}" stroke-width="8.5"/><path d="${lens(x)}" fill="none" stroke="${brush.tone(0.45)}" stroke-width="1.6" stroke-opacity=".7"/>`,
      )
      .join('') +
    `<path d="M136 206Q150 196 164 206" stroke="${brush.color}" stroke-width="9" fill="none"/>`
  );
};

export const tie: Drawing = (brush) => {
  // The 18 stripes start at y = 70 and are 22 apart, so on the left the last is at 444, well below
  // the tip at 392. The blade and the knot share them.
  const stripes = brush.random.chance(0.5)
    ? `<path d="${Array.from({ length: 18 }, (_, at) => `M90 ${70 + at * 22}L210 ${130 + at * 22}`).join('')}" stroke="${brush.tone(0.3)}" stroke-width="5" stroke-opacity=".7"/>`
    : '';
  // The knot is painted after the blade and ends at y = 108, 2 below the blade's upper edge.
  return (
    brush.form('M140 106L158 106L176 350L152 392L126 350Z', {
      inside: stripes + brush.fold([148, 110], [158, 240], [152, 392], 10, 0.8),
      light: 'shine',
    }) + brush.form('M130 66H170L160 108H140Z', { inside: stripes, light: 'shine' })
  );
};

export const necklace: Drawing = (brush) => {
  const links = 'M88 92C86 190 118 262 150 282C182 262 214 190 212 92';
  // The first stroke is a shifted shadow. The next two have the same dash pattern, so their gaps
  // coincide and the line reads as separate links; change both patterns together. The short tube
  // joins the chain's lowest point, at y = 282, to the pendant, which starts at 292.
  return (
    `<path d="${links}" fill="none" stroke="#000" stroke-opacity=".12" stroke-width="6" transform="translate(4 6)"/>` +
    `<path d="${links}" fill="none" stroke="${brush.tone(-0.45)}" stroke-width="6.5" stroke-dasharray="7 2.4"/><path d="${links}" fill="none" stroke="${brush.tone(0.5)}" stroke-width="3.2" stroke-dasharray="7 2.4"/>` +
    metalTube(brush, 'M150 284v7', 6) +
    (brush.random.chance(0.5)
      ? brush.form(
          'M150 292C172 292 178 312 172 332C166 348 134 348 128 332C122 312 128 292 150 292Z',
          { light: 'shine' },
        )
      : brush.form('M138 292H162V352L150 364L138 352Z', { light: 'shine' }))
  );
};

export const ring: Drawing = (brush) => {
  const hasStone = brush.random.chance(0.5);
  // The top of the band is at y = 246 - 74 = 172. The stone or the plain plate spans that height
  // and is painted later, so it seems to sit on the band.
  return (
    ground(322, 76) +
    brush.form(oval(150, 246, 70, 74), { width: 23, light: 'shine' }) +
    (hasStone
      ? `<path d="M122 158L138 140H162L178 158L150 186Z" fill="#2f4a45"/><path d="M122 158H178M138 140L144 158L150 186L156 158L162 140" stroke="#9fc1b6" stroke-width="1.4" fill="none"/><path d="M138 140L144 158H122Z" fill="#fff" fill-opacity=".35"/>`
      : brush.form('M116 156C120 138 180 138 184 156L178 182H122Z', { light: 'shine' }))
  );
};

export const earrings: Drawing = (brush) => {
  const isHoop = brush.random.chance(0.55);
  // Built once and placed twice, so both earrings are of the same kind. In the hanging kind, each
  // piece starts where the one above ends, at y = 214 and 276.
  const one = isHoop
    ? metalTube(brush, 'M150 176C96 178 92 290 150 292C208 290 204 178 156 176', 13)
    : metalTube(brush, 'M150 160V214', 4) +
      brush.form('M150 214C170 236 176 262 150 276C124 262 130 236 150 214Z', { light: 'shine' }) +
      brush.form('M150 276l12 30-12 16-12-16Z', { light: 'shine' });
  return `<g transform="translate(-66 -16)">${one}</g><g transform="translate(66 16)">${one}</g>`;
};

export const watch: Drawing = (brush) => {
  const dial = brush.random.pick(['#f3f1ea', '#202226', '#2c3c50']);
  // The ink has to contrast with the dial: dark on the light one, light on the two dark ones.
  // Another light dial would need its own case here.
  const ink = dial === '#f3f1ea' ? '#26262a' : '#f3f1ea';
  // One mark at the top, turned around the dial's centre in steps of 30 degrees. Those at 0, 90,
  // 180 and 270 degrees are thicker.
  const marks = Array.from(
    { length: 12 },
    (_, at) =>
      `<path d="M150 184v9" transform="rotate(${at * 30} 150 230)" stroke="${ink}" stroke-width="${at % 3 === 0 ? 3.4 : 1.6}"/>`,
  ).join('');
  // The case covers y = 167 to 293 and so hides the ends of the straps, at 180 and 280. The dial's
  // radius is 10 smaller than the case's, which leaves a rim. Marks, hands and the glare follow in
  // this order, so the glare lies over them like glass.
  return (
    brush.form('M122 62H178L182 180H118Z', { color: '#3a2f2a', light: 'round', texture: 'grain' }) +
    brush.form('M118 280H182L178 400H122Z', {
      color: '#3a2f2a',
      light: 'round',
      texture: 'grain',
    }) +
    `<rect x="212" y="222" width="12" height="16" rx="3" fill="${brush.tone(-0.2)}"/>` +
    brush.form(oval(150, 230, 63, 63), { light: 'shine' }) +
    brush.form(oval(150, 230, 53, 53), { color: dial, light: 'none' }) +
    marks +
    `<path d="M150 230L126 206M150 230L178 210" stroke="${ink}" stroke-width="3.6" stroke-linecap="round"/><circle cx="150" cy="230" r="3.6" fill="${ink}"/><path d="M110 200A52 52 0 0 1 170 182L124 266A52 52 0 0 1 110 200Z" fill="#fff" fill-opacity=".12"/>`
  );
};
