/*
 * Draws leather, denim and down jackets and a quilted vest as SVG strings, from the front or the
 * back. Each garment adapts a shared `Cut`, gets its body from the helpers for upper bodies, and
 * then adds hem, collar and fastenings. Later strings cover earlier ones, so these additions must
 * follow the body. `quilting` and `zipper` serve both down garments, while the leather and denim
 * jackets share a cut and a waistband.
 */
import { MIDDLE, symmetric } from './brush';
import type { Brush } from './brush';
import { lapels, lining, pockets, standingCollar, TAILORED } from './tailoring';
import { opening, turned } from './tops';
import type { Drawing } from './tops';
import {
  bodyFolds,
  bodyPath,
  bodyWithSleeves,
  LONG,
  neckInside,
  REGULAR,
  ribbedHem,
} from './upperBody';
import type { Cut } from './upperBody';

/**
 * The spread must come first, so that these measures replace those of `TAILORED`.
 */
const SHORT_JACKET: Cut = { ...TAILORED, hem: 292, shoulder: 71, chest: 71, waist: 69, hip: 66 };
/**
 * The right half of a band that is mirrored at the middle. It reaches from about 281 to 304 and so
 * covers the hem at 292; move both together.
 */
const WAISTBAND = symmetric([
  [0, 284],
  [67, 281],
  [66, 297],
  [0, 304],
]);

export const leatherJacket: Drawing = (brush, isBack) => {
  // The same path is drawn twice: a wide dark tape, and on it a narrower dashed line whose gaps
  // look like teeth.
  const zip = (path: string) =>
    `<path d="${path}" stroke="#3a3a3c" stroke-width="4" fill="none"/><path d="${path}" stroke="#c9cacc" stroke-width="2.2" stroke-dasharray="1.3 1" fill="none"/>`;
  return (
    bodyWithSleeves(
      brush,
      SHORT_JACKET,
      { ...LONG, length: 222, width: 27 },
      {
        light: 'shine',
        texture: 'grain',
        inside:
          bodyFolds(brush, SHORT_JACKET, 1.1) +
          (isBack ? brush.seam(`M80 122Q150 136 220 122`, true) : ''),
      },
      { light: 'shine', texture: 'grain' },
    ) +
    brush.form(WAISTBAND, { light: 'flat' }) +
    (isBack
      ? standingCollar(brush, SHORT_JACKET, 12)
      : lining(brush, SHORT_JACKET, 170) +
        lapels(brush, SHORT_JACKET, 172, 32) +
        zip('M154 168L166 300') +
        zip('M180 214L206 204') +
        zip('M96 206L122 216') +
        zip('M184 150L206 144'))
  );
};

export const denimJacket: Drawing = (brush, isBack) => {
  const cut = { ...SHORT_JACKET, neck: 22, drop: isBack ? 5 : 12 };
  // `x` is the pocket's left side and the pocket is 30 wide. The calls with 97 and 173 cover 97 to
  // 127 and 173 to 203, which mirror each other around 150.
  const pocket = (x: number) =>
    brush.seam(`M${x} 146h30v24l-15 7-15-7ZM${x} 146v9l15 6 15-6v-9`, true);
  const collar = ([-1, 1] as const).map((side) => {
    const at = (x: number, y: number) => `${MIDDLE + side * x} ${y}`;
    return brush.form(
      `M${at(15, 66)}C${at(24, 70)} ${at(28, 78)} ${at(32, 86)}L${at(28, 114)}L${at(2, 95)}C${at(12, 90)} ${at(16, 80)} ${at(15, 66)}Z`,
      { texture: 'twill', light: 'flat' },
    );
  });
  // The inside of the neck comes first, so that the body covers its lower part. The collar comes
  // last and lies on the opening.
  return (
    (isBack ? '' : neckInside(brush, { ...cut, top: 72, drop: 28 })) +
    bodyWithSleeves(
      brush,
      cut,
      { ...LONG, length: 224, width: 27 },
      {
        texture: 'twill',
        inside:
          bodyFolds(brush, cut, 0.8) +
          brush.seam('M78 136Q150 144 222 136', true) +
          (isBack
            ? brush.seam('M122 142L134 290M178 142L166 290', true)
            : brush.seam('M112 146L132 290M188 146L168 290', true) + pocket(97) + pocket(173)),
      },
      { texture: 'twill' },
    ) +
    ribless(brush, cut) +
    brush.form(WAISTBAND, { texture: 'twill', light: 'flat' }) +
    (isBack
      ? standingCollar(brush, cut, 12)
      : opening(brush, 104, 292, 6, '#b98d55') + collar.join(''))
  );
};

/**
 * Draws a cuff at the end of both sleeves. The 224 repeats the sleeve length in `denimJacket`, so
 * the cuffs must move with it. With a shoulder of 71, a cuff reaches from 85 to 114 units from the
 * middle.
 */
function ribless(brush: Brush, { top, shoulder }: Cut): string {
  return ([-1, 1] as const)
    .map((side) => {
      const at = (x: number, y: number) => `${MIDDLE + side * x} ${y}`;
      const [outer, end] = [shoulder + 42, top + 224];
      return brush.form(
        `M${at(outer, end - 14)}L${at(outer + 1, end + 2)}L${at(outer - 27, end + 5)}L${at(outer - 28, end - 11)}Z`,
        { texture: 'twill' },
      );
    })
    .join('');
}

/** The stitched tubes of a down jacket. */
function quilting(brush: Brush, from: number, to: number, width: number, middle = MIDDLE): string {
  // Tubes are about 25 units high, but stretch to fill the range exactly, and there are at least
  // two. From 112 to 312 there are 8 tubes of 25; the puffer's collar, from 62 to 116, gets 2 of
  // 27.
  const count = Math.max(2, Math.round((to - from) / 25));
  const step = (to - from) / count;
  return Array.from({ length: count }, (_, at) => {
    const y = from + at * step;
    const tube = y + step / 2;
    return (
      brush.fold([middle + width, tube], [middle, tube + 7], [middle - width, tube], step, 1.25) +
      brush.seam(`M${middle - width} ${y}Q${middle} ${y + 6} ${middle + width} ${y}`)
    );
  }).join('');
}

const zipper = (brush: Brush, from: number, to: number) =>
  `<path d="M${MIDDLE} ${from}V${to}" stroke="${brush.tone(-0.55)}" stroke-width="4.5"/><path d="M${MIDDLE} ${from}V${to}" stroke="${brush.tone(0.25)}" stroke-width="1.6" stroke-dasharray="1.2 1.1"/><path d="M${MIDDLE - 2} ${from + 6}h4v10h-4Z" fill="#b9babd"/>`;

export const puffer: Drawing = (brush, isBack) => {
  const cut = { ...SHORT_JACKET, top: 88, shoulder: 76, chest: 79, waist: 82, hip: 75, hem: 318 };
  const sleeve = { ...LONG, length: 226, width: 37, spread: 44 };
  return (
    bodyWithSleeves(
      brush,
      cut,
      sleeve,
      { inside: quilting(brush, 112, 312, 92) },
      {
        light: 'round',
        inside: quilting(brush, 130, 310, 62, 45) + quilting(brush, 130, 310, 62, 255),
      },
    ) +
    ribbedHem(brush, { ...cut, hip: 72 }, 9) +
    brush.form(
      symmetric([
        [0, 60],
        [20, 60, 30, 62, 33, 70],
        [36, 100],
        [22, 112, 10, 113, 0, 113],
      ]),
      { inside: quilting(brush, 62, 116, 40) },
    ) +
    (isBack ? '' : zipper(brush, 66, 322))
  );
};

export const vest: Drawing = (brush, isBack) => {
  // `turned` comes first, so the fixed values below win, including a `drop` of 8 for both front
  // and back.
  const cut = {
    ...turned(REGULAR, isBack),
    top: 92,
    shoulder: 58,
    chest: 64,
    waist: 66,
    hip: 66,
    hem: 316,
    drop: 8,
  };
  return (
    brush.form(bodyPath(cut), { inside: quilting(brush, 116, 312, 82) }) +
    brush.form(
      symmetric([
        [0, 68],
        [18, 68, 27, 70, 30, 76],
        [33, 102],
        [20, 112, 10, 113, 0, 113],
      ]),
      { light: 'round' },
    ) +
    (isBack ? '' : zipper(brush, 72, 322) + pockets(brush, 258, 18))
  );
};
