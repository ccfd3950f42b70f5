/*
 * Builds SVG markup for garments with lapels, as strings in which later elements cover earlier
 * ones. Each drawing spreads one shared cut, lets `bodyWithSleeves` make body and arms, and lays
 * the details on top: lining, lapels, pockets and buttons in front, a standing collar behind.
 * Collar, lining and lapels place themselves by the cut's `top` and `neck`, so they need the same
 * cut as the body. `lining` and `lapels` also need the same depth, at which both end.
 */
import { MIDDLE, symmetric } from './brush';
import type { Brush } from './brush';
import { opening } from './tops';
import type { Drawing } from './tops';
import { bodyFolds, bodyWithSleeves, LONG, REGULAR } from './upperBody';
import type { Cut, Sleeve } from './upperBody';

/**
 * The drop of 5 equals what `turned` gives a garment seen from behind, so one cut serves both
 * views. In front, lining and lapels draw the open neck over the body.
 */
export const TAILORED: Cut = {
  ...REGULAR,
  top: 78,
  shoulder: 69,
  chest: 68,
  waist: 62,
  hip: 70,
  neck: 21,
  drop: 5,
};

/** The lining that is visible above the buttons. */
export function lining(brush: Brush, { top, neck }: Cut, depth: number): string {
  const path = symmetric([
    [0, top + 3],
    [neck * 0.6, top + 3, neck, top, neck + 2, top - 6],
    [neck, top + 20, 10, depth - 30, 0, depth],
  ]);
  return (
    brush.form(path, { color: brush.tone(-0.5), light: 'none' }) + brush.label(MIDDLE, top + 9, 18)
  );
}

/** Collar and lapels down to the first button. `width` is how far they reach to the sides. */
export function lapels(brush: Brush, { top, neck }: Cut, depth: number, width = 25): string {
  return ([-1, 1] as const)
    .map((side) => {
      // Mirrors x for the left side. The lapel ends at -1, just past the middle, so that the two
      // overlap there instead of leaving a gap.
      const at = (x: number, y: number) => `${MIDDLE + side * x} ${y}`;
      const lapel = `M${at(neck - 5, top + 2)}L${at(neck + 12, top + 32)}L${at(neck + width, top + 39)}C${at(neck + width - 5, top + 60)} ${at(18, depth - 22)} ${at(-1, depth)}C${at(8, depth - 36)} ${at(neck - 8, top + 34)} ${at(neck - 5, top + 2)}Z`;
      const collar = `M${at(neck - 7, top - 12)}C${at(neck + 4, top - 8)} ${at(neck + 12, top + 4)} ${at(neck + 19, top + 21)}L${at(neck + 11, top + 33)}C${at(neck + 3, top + 22)} ${at(neck - 5, top + 10)} ${at(neck - 7, top - 12)}Z`;
      return (
        brush.form(lapel, { light: 'flat', outline: 0.9 }) +
        brush.form(collar, { light: 'flat', outline: 0.9 })
      );
    })
    .join('');
}

/**
 * Reaches 18 below the neck in the middle, which covers the body's neckline at 5 below.
 */
export const standingCollar = (brush: Brush, { top, neck }: Cut, height: number) =>
  brush.form(
    symmetric([
      [0, top - height + 2],
      [neck * 0.6, top - height + 2, neck * 0.9, top - height + 1, neck - 1, top - height + 3],
      [neck + 8, top - 4, neck + 14, top + 4, neck + 17, top + 12],
      [neck * 0.6, top + 17, neck * 0.3, top + 18, 0, top + 18],
    ]),
    { light: 'round' },
  );

const flap = (x: number, y: number, width = 34) => `M${x} ${y}h${width}v9h${-width}Z`;

/**
 * The 34 repeats the default width of `flap`; both must agree to keep the flaps symmetrical. An
 * offset of 26 puts them 26 to 60 from the middle.
 */
export const pockets = (brush: Brush, y: number, offset = 22) =>
  brush.form(flap(MIDDLE + offset, y), { light: 'flat' }) +
  brush.form(flap(MIDDLE - offset - 34, y), { light: 'flat' });

const backSeam = (brush: Brush, { top, hem }: Cut) =>
  brush.seam(`M${MIDDLE} ${top + 14}V${hem + 6}`) +
  brush.fold([MIDDLE, hem - 90], [MIDDLE + 3, hem - 40], [MIDDLE + 1, hem + 8], 8, 1.2);

export const coat: Drawing = (brush, isBack) => {
  // Decided before the view matters, so front and back take this chance at the same point of the
  // random sequence.
  const isDouble = brush.random.chance(0.45);
  const cut = { ...TAILORED, hem: 396, shoulder: 71, chest: 71, waist: 70, hip: 79 };
  const sleeve: Sleeve = { ...LONG, length: 244, width: 29, spread: 40 };
  const depth = isDouble ? 168 : 184;
  // Each column of a double row drops the leading path from `opening`, the front edge, because the
  // seam at 24 takes its place. Between 170 and 272, three buttons lie at 178, 221 and 264.
  const buttons = isDouble
    ? [-15, 15]
        .map(
          (x) =>
            `<g transform="translate(${x} 0)">${opening(brush, depth + 2, 272, 3, brush.tone(-0.55)).replace(/^<path.*?\/>/, '')}</g>`,
        )
        .join('')
    : opening(brush, depth - 2, 290, 3, brush.tone(-0.55));
  return (
    bodyWithSleeves(brush, cut, sleeve, {
      inside:
        bodyFolds(brush, cut, 0.8) +
        (isBack
          ? backSeam(brush, cut)
          : brush.seam(`M${MIDDLE + (isDouble ? 24 : 6)} ${depth}V${cut.hem + 8}`)),
    }) +
    (isBack
      ? standingCollar(brush, cut, 12)
      : lining(brush, cut, depth) +
        lapels(brush, cut, depth, 31) +
        pockets(brush, 268, 26) +
        buttons)
  );
};

export const trench: Drawing = (brush, isBack) => {
  const cut = { ...TAILORED, hem: 392, shoulder: 71, chest: 70, waist: 58, hip: 84 };
  // Fixed numbers that fit this cut: with a waist of 58, the body's edge is about 62 from the
  // middle at this height. A different waist needs a different belt.
  const belt = symmetric([
    [0, 226],
    [62, 223],
    [63, 236],
    [0, 240],
  ]);
  // Starts at 238, still inside the belt, and the buckle drawn last covers the joint.
  const tail = `M${MIDDLE - 14} 238l-9 52 10 3 12-53Z`;
  const shoulderFlap = `M${MIDDLE + 24} 96L${MIDDLE + 66} 104L${MIDDLE + 62} 160Q${MIDDLE + 40} 168 ${MIDDLE + 12} 158Z`;
  return (
    bodyWithSleeves(
      brush,
      cut,
      { ...LONG, length: 240, width: 28, spread: 40 },
      {
        inside:
          bodyFolds(brush, cut) +
          (isBack ? backSeam(brush, cut) : brush.seam(`M${MIDDLE + 26} 160V400`, true)),
      },
    ) +
    (isBack
      ? brush.form(
          symmetric([
            [0, 88],
            [66, 102],
            [64, 150, 40, 166, 0, 170],
          ]),
          { light: 'flat' },
        ) + standingCollar(brush, cut, 12)
      : brush.form(shoulderFlap, { light: 'flat' }) +
        lining(brush, cut, 160) +
        lapels(brush, cut, 160, 34) +
        [-18, 18]
          .map(
            (x) =>
              `<g transform="translate(${x} 0)">${opening(brush, 166, 216, 2, brush.tone(-0.5)).replace(/^<path.*?\/>/, '')}</g>`,
          )
          .join('')) +
    brush.form(belt, { light: 'round' }) +
    (isBack
      ? ''
      : brush.form(tail, { light: 'flat' }) +
        `<rect x="${MIDDLE - 17}" y="222" width="15" height="20" rx="2" fill="none" stroke="${brush.tone(-0.55)}" stroke-width="3.2"/>`)
  );
};

export const blazer: Drawing = (brush, isBack) => {
  const cut = { ...TAILORED, hem: 322, waist: 61, hip: 71 };
  // The front edge is the curved seam, which swings from 4 to 26 beside the middle, so the
  // straight one from `opening` is removed.
  return (
    bodyWithSleeves(
      brush,
      cut,
      { ...LONG, length: 232, width: 26, spread: 40 },
      {
        inside:
          bodyFolds(brush, cut, 0.75) +
          (isBack
            ? backSeam(brush, cut)
            : brush.seam(
                `M${MIDDLE + 4} 208C${MIDDLE + 6} 260 ${MIDDLE + 12} 300 ${MIDDLE + 26} 330`,
              )),
      },
    ) +
    (isBack
      ? standingCollar(brush, cut, 11)
      : lining(brush, cut, 204) +
        lapels(brush, cut, 204, 29) +
        pockets(brush, 258, 23) +
        brush.seam(`M${MIDDLE + 26} 158l27-4v8l-27 4Z`) +
        opening(brush, 204, 240, 2, brush.tone(-0.5)).replace(/^<path.*?\/>/, ''))
  );
};
