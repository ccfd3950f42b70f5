/*
 * Draws pairs of shoes as SVG strings. A `Shoe` function draws one shoe from layered forms, and
 * `pair` turns it into a `Drawing` with a second shoe behind it, shadows on the ground and a
 * mirrored view for the back. `pair` also chooses the surface, which the shoe spreads into its
 * forms and overrides where it needs another light or colour. Within a shoe, later forms cover
 * earlier ones, so openings come before uppers.
 */
import type { Brush, FormOptions } from './brush';
import type { Drawing } from './tops';

// Shoes are drawn in profile, with the toe to the left. The second one of the pair is behind the first.

type Shoe = (brush: Brush, surface: FormOptions) => string;

/**
 * The fill refers to a gradient with the id `ground`, which must exist in the finished SVG.
 */
const shadow = (y: number, width = 118) =>
  `<ellipse cx="152" cy="${y}" rx="${width}" ry="9" fill="url(#ground)"/>`;

/**
 * `ground` is the y position of the shadow and should match the bottom of the sole. `shift` moves
 * the second shoe right and up, so that it looks further away.
 */
const pair =
  (shoe: Shoe, ground: number, shift: readonly [number, number] = [24, -34]): Drawing =>
  (brush, isBack) => {
    const surface: FormOptions = brush.random.chance(0.7)
      ? { light: 'flat', isBody: true }
      : { light: 'flat', isBody: true, texture: 'grain' };
    // The shoe is drawn once and repeated with `brush.again`. A second call would make new random
    // choices, and the two shoes could differ in colour or details.
    const one = shoe(brush, surface);
    const both = `<g transform="translate(${shift[0]} ${shift[1]})">${shadow(ground)}${brush.again(one)}</g>${shadow(ground)}${one}`;
    // The matrix maps x to 300 - x, so the toes point to the right. It wraps the whole group, so
    // both shoes and their shadows turn together.
    return isBack ? `<g transform="matrix(-1 0 0 1 300 0)">${both}</g>` : both;
  };

const laces = (color: string) =>
  [0, 1, 2, 3, 4]
    .map((at) => {
      // The laces climb from the toe towards the ankle: the first starts at (112, 236) and the
      // last at (162, 197.6). Each has a wider dark stroke one unit lower, as its shadow.
      const [x, y] = [112 + at * 12.5, 236 - at * 9.6];
      return `<path d="M${x} ${y + 1}q8 -3 17 6" stroke="#000" stroke-opacity=".25" stroke-width="5" stroke-linecap="round" fill="none"/><path d="M${x} ${y}q8 -3 17 6" stroke="${color}" stroke-width="3.6" stroke-linecap="round" fill="none"/>`;
    })
    .join('');

const sneakerWith =
  (soleHeight: number): Shoe =>
  (brush, surface) => {
    const accent = brush.random.pick([brush.tone(-0.35), brush.tone(0.45), '#f2efe8', '#2a2a2d']);
    const sole = brush.random.pick(['#f4f2ec', '#f4f2ec', '#ece3d0', '#2b2b2d']);
    const isRetro = brush.random.chance(0.5);
    // The upper ends near 286 and the sole continues from there. A height of 15 puts the floor at
    // 301 and one of 34 at 320, close to the grounds of 302 and 320 given to `pair`; change them
    // together.
    const floor = 286 + soleHeight;
    const upper =
      'M38 284C34 266 46 256 70 250C98 243 118 228 142 208C152 200 162 192 174 188C182 204 204 212 224 202C234 196 240 186 248 180C256 180 260 188 261 200C264 226 266 256 264 284C200 292 100 292 38 284Z';
    const tongue = 'M140 210C148 186 160 170 178 166C186 172 188 184 186 198L160 220Z';
    const panel = isRetro
      ? 'M146 206C170 222 178 250 208 284L180 288C160 262 146 240 128 220Z'
      : 'M92 292C112 262 150 246 188 244C220 242 244 250 266 262V292Z';
    const heel =
      'M226 200C236 194 242 184 248 180C256 180 260 188 261 200C264 222 265 240 264 254C246 248 230 226 226 200Z';
    const toe = 'M38 284C34 266 46 256 70 250C92 256 104 270 106 290Z';
    // The tongue and the dark opening come first, because the upper must cover their lower edges.
    // Panel, heel and toe are part of the upper's `inside`, while the laces lie on top. The sole
    // comes last and hides the lower edge of the upper.
    return (
      brush.form(tongue, { ...surface, color: brush.tone(-0.08) }) +
      brush.form('M170 190C182 226 226 226 249 181C230 174 194 176 170 190Z', {
        color: brush.tone(-0.6),
        light: 'none',
      }) +
      brush.form(upper, {
        ...surface,
        inside:
          brush.form(panel, { color: accent, light: 'flat', outline: 0.5 }) +
          brush.form(heel, { color: accent, light: 'flat', outline: 0.5 }) +
          brush.form(toe, { color: brush.tone(-0.07), light: 'flat', outline: 0.6 }) +
          brush.seam('M104 243C122 254 136 262 142 288', true) +
          brush.seam('M176 194C190 212 220 212 236 196', true) +
          brush.fold([120, 236], [126, 250], [118, 268], 9, 0.6),
      }) +
      laces(sole === '#2b2b2d' ? '#e9e6df' : sole) +
      brush.form(
        `M36 280C30 ${floor - 8} 38 ${floor} 56 ${floor}H246C260 ${floor - 1} 270 ${floor - 8} 267 278C200 288 104 289 36 280Z`,
        {
          color: sole,
          light: 'flat',
          isBody: true,
          inside: `<path d="M26 ${floor - 5}H274" stroke="#000" stroke-opacity=".28" stroke-width="1.6"/><path d="M40 287C110 294 200 293 266 285" stroke="#000" stroke-opacity=".16" stroke-width="1" fill="none" stroke-dasharray="3 1.6"/>`,
        },
      )
    );
  };

export const sneaker = pair(sneakerWith(15), 302);
export const platformSneaker = pair(sneakerWith(34), 320);

/**
 * The front of the sole ends at 308 and the heel at 314, with an arch between them. The 314 is
 * also the ground of both boots.
 */
const bootSole = (brush: Brush) =>
  brush.form(
    'M40 294C38 304 44 308 56 308H150L156 302H200V314H262L264 292C200 300 110 302 40 294Z',
    { color: '#29282a', light: 'flat', isBody: true },
  );

/**
 * Both boots share this outline. Its shaft starts at y 118 between x 154 and 246, the width of the
 * dark ellipse that each boot draws first as its opening.
 */
const bootShape =
  'M38 297C33 281 40 267 60 260C90 250 118 237 136 219C152 202 157 168 154 118C180 110 222 110 246 118C248 160 252 200 262 240C266 262 266 280 264 296C200 304 110 304 40 296Z';

const ankle = (brush: Brush) =>
  brush.fold([160, 214], [190, 226], [226, 214], 9, 0.8) +
  brush.fold([154, 234], [184, 248], [214, 242], 9, 0.7) +
  brush.fold([96, 256], [110, 272], [108, 292], 8, 0.5);

const lacedBoot: Shoe = (brush, surface) => {
  // The seven rows are 17 units apart, from y 238 up to 136. `Math.min(at, 3)` moves the first
  // four towards the shaft in steps of 4, and the rest stay in a vertical line.
  const eyelets = [0, 1, 2, 3, 4, 5, 6]
    .map(
      (at) =>
        `<path d="M${142 + Math.min(at, 3) * 4} ${238 - at * 17}l19 4" stroke="${brush.tone(-0.5)}" stroke-width="3.4" stroke-linecap="round"/><circle cx="${163 + Math.min(at, 3) * 4}" cy="${243 - at * 17}" r="1.8" fill="#c8c6c0"/>`,
    )
    .join('');
  return (
    brush.form('M154 117a46 7 0 0 1 92 0a46 7 0 0 1 -92 0Z', {
      color: brush.tone(-0.6),
      light: 'none',
    }) +
    brush.form(bootShape, {
      ...surface,
      light: 'shine',
      inside:
        ankle(brush) +
        brush.seam('M176 118C178 180 172 226 150 256C130 276 110 284 92 298', true) +
        brush.seam('M250 200C232 220 222 260 224 300', true),
    }) +
    eyelets +
    bootSole(brush)
  );
};

/**
 * The same boot without laces: a ribbed panel in the shaft replaces them, and a small loop stands
 * above the rim at the back. The light in `surface` is replaced by a shine, but its texture stays.
 */
const chelsea: Shoe = (brush, surface) =>
  brush.form('M154 117a46 7 0 0 1 92 0a46 7 0 0 1 -92 0Z', {
    color: brush.tone(-0.6),
    light: 'none',
  }) +
  brush.form(bootShape, { ...surface, light: 'shine', inside: ankle(brush) }) +
  brush.form('M182 116H220C220 160 216 196 208 222Q200 228 194 222C186 196 182 160 182 116Z', {
    color: brush.tone(-0.3),
    texture: 'rib',
    light: 'flat',
  }) +
  brush.form('M240 116q14 -16 8 -30q-8 4 -10 30Z', { color: brush.tone(-0.25), light: 'none' }) +
  bootSole(brush);

export const boot = pair(lacedBoot, 314, [40, -22]);
export const chelseaBoot = pair(chelsea, 314, [40, -22]);

export const loafer = pair((brush, surface) => {
  const upper =
    'M36 286C32 268 48 258 76 254C104 249 126 236 148 222C164 236 190 242 214 236C232 230 246 216 254 206C264 224 267 254 264 286C200 294 100 294 36 286Z';
  const vamp = 'M58 262C84 244 118 250 142 268C134 282 100 288 66 284';
  // The strap across the front is a form of its own, painted after the upper so that it looks
  // raised. A metal bar or a few stitches then decorate it, with equal chances.
  return (
    brush.form(
      'M148 222C172 208 226 200 254 207C242 222 226 234 204 238C180 240 160 234 148 222Z',
      { color: brush.tone(-0.55), light: 'none' },
    ) +
    brush.form(upper, {
      ...surface,
      light: 'shine',
      inside:
        brush.seam(vamp, true) +
        brush.seam('M226 230C232 252 232 272 230 292') +
        brush.fold([150, 240], [160, 262], [150, 284], 9, 0.6),
    }) +
    brush.form(
      'M108 247C124 240 138 230 148 222C156 230 166 236 176 238C174 252 168 264 160 272C142 268 122 260 108 247Z',
      {
        ...surface,
        color: brush.tone(-0.12),
      },
    ) +
    (brush.random.chance(0.5)
      ? '<path d="M126 246q14 10 32 12" stroke="#8d7440" stroke-width="6" stroke-linecap="round" fill="none"/><path d="M126 245q14 10 32 12" stroke="#d6bc79" stroke-width="3.4" stroke-linecap="round" fill="none"/>'
      : brush.seam('M130 248l22 8M134 244l20 8', true)) +
    brush.form('M35 284C33 296 42 299 58 299H188V304H265V284C200 293 100 293 35 284Z', {
      color: '#2c2622',
      light: 'flat',
      isBody: true,
    })
  );
}, 304);

export const heel = pair((brush, surface) => {
  const upper =
    'M34 300C36 288 60 282 84 274C96 268 104 262 112 258C150 276 184 250 214 196C226 176 248 172 258 182C266 202 260 222 246 240C210 268 160 298 104 304C74 308 40 308 34 300Z';
  // The lining and the thin heel come before the upper, which covers the places where they join
  // it. The heel ends at 308, the ground of this pair, and the dark line along the lower edge
  // stands for the sole.
  return (
    brush.form('M112 258C136 236 178 200 216 192C184 250 150 276 112 258Z', {
      color: brush.tone(-0.45),
      light: 'none',
    }) +
    brush.form(
      'M240 226C252 222 258 210 260 196C266 230 256 270 254 308H247C246 276 244 250 232 236Z',
      { color: brush.tone(-0.25) },
    ) +
    brush.form(upper, { ...surface, light: 'shine' }) +
    `<path d="M34 302C74 312 160 304 240 238" stroke="#1e1c1d" stroke-width="3" fill="none"/>`
  );
}, 308);

export const sandal = pair((brush, surface) => {
  // Straps share the chosen surface but shine, unlike the flat footbed. They are drawn after it,
  // so their lower ends cover its upper edge, and the buckle comes last.
  const strap = (path: string) => brush.form(path, { ...surface, light: 'shine' });
  return (
    brush.form(
      'M36 290C34 282 44 278 60 280C120 288 200 274 262 272C268 284 266 300 262 304H54C42 304 36 300 36 290Z',
      { color: '#bfa27c', light: 'flat', isBody: true },
    ) +
    `<path d="M38 298H264" stroke="#2b2522" stroke-width="7"/>` +
    strap('M62 282C70 246 100 236 128 240L146 282C120 286 90 288 62 282Z') +
    strap('M150 280C152 244 176 226 204 230L216 246C192 248 180 260 180 278Z') +
    strap('M196 232C216 214 244 216 256 232L258 274L244 275C244 250 230 240 210 248Z') +
    `<rect x="196" y="228" width="15" height="14" rx="2" fill="none" stroke="#bda36a" stroke-width="3" transform="rotate(-12 203 235)"/>`
  );
}, 306);
