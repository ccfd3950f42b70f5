/*
 * Draws knitted tops, a T-shirt and a shirt as SVG markup, and supplies the button row that
 * tailored garments use too. Each drawing adjusts `REGULAR`, passes it through `turned` for the
 * view, and joins strings from back to front: inside of the neck, body with sleeves, then cuffs,
 * hem, bands and fastenings. That order hides the rough edges of each layer under the next.
 * Helpers that draw on the same garment must get matching cuts and sleeves, or their parts won't
 * meet.
 */
import { MIDDLE, symmetric } from './brush';
import type { Brush } from './brush';
import {
  bodyFolds,
  bodyWithSleeves,
  LONG,
  neckBand,
  neckInside,
  REGULAR,
  ribbedCuffs,
  ribbedHem,
  SHORT,
} from './upperBody';
import type { Cut } from './upperBody';

export type Drawing = (brush: Brush, isBack: boolean) => string;

/** Seen from behind, the neckline is high. */
export const turned = (cut: Cut, isBack: boolean): Cut => (isBack ? { ...cut, drop: 5 } : cut);

export const tShirt: Drawing = (brush, isBack) => {
  const cut = turned({ ...REGULAR, drop: 19 }, isBack);
  const { top, hem, hip } = cut;
  // A quadratic curve passes halfway to its control point, so with a hem of 330 the stitching sags
  // from 324 at the sides to 328.5 in the middle.
  const hemLine = `M${MIDDLE - hip} ${hem - 6}Q${MIDDLE} ${hem + 3} ${MIDDLE + hip} ${hem - 6}`;
  return (
    (isBack ? '' : neckInside(brush, cut)) +
    bodyWithSleeves(brush, cut, SHORT, {
      inside: bodyFolds(brush, cut) + brush.seam(hemLine),
      light: 'round',
    }) +
    neckBand(brush, { ...cut, top: top + 0.5 }, 6)
  );
};

export const sweater: Drawing = (brush, isBack) => {
  const cut = turned({ ...REGULAR, shoulder: 70, chest: 70, waist: 70, hip: 66, drop: 15 }, isBack);
  const cable = brush.random.chance(0.35);
  // The cables end at 318, about where the ribbed hem begins; the hem is drawn later and covers
  // their ends.
  const pattern = cable
    ? [-34, -12, 12, 34]
        .map((x) =>
          brush.fold(
            [MIDDLE + x, cut.top + 30],
            [MIDDLE + x + 1, 210],
            [MIDDLE + x, cut.hem - 12],
            6,
            1.1,
          ),
        )
        .join('')
    : '';
  return (
    (isBack ? '' : neckInside(brush, cut)) +
    bodyWithSleeves(
      brush,
      cut,
      { ...LONG, width: 28 },
      { texture: 'knit', inside: bodyFolds(brush, cut) + pattern },
      { texture: 'knit' },
    ) +
    ribbedCuffs(brush, cut, { ...LONG, width: 28 }) +
    ribbedHem(brush, cut) +
    neckBand(brush, cut, 9)
  );
};

/** The front edge of a garment that opens, with its buttons. */
export function opening(
  brush: Brush,
  from: number,
  to: number,
  buttons: number,
  color = brush.tone(-0.3),
): string {
  // Leaves 8 free above the first button and below the last. The cardigan's five buttons between
  // 172 and 330 are 35.5 apart, from 180 to 322. The `Math.max` prevents a division by zero for a
  // single button, which then lies at `from` + 8.
  const step = (to - from - 16) / Math.max(1, buttons - 1);
  const line = `M${MIDDLE + 5} ${from}L${MIDDLE + 5} ${to + 6}`;
  const dots = Array.from({ length: buttons }, (_, at) => {
    const y = from + 8 + at * step;
    return `<circle cx="${MIDDLE}" cy="${y + 0.7}" r="2.7" fill="#000" fill-opacity=".25"/><circle cx="${MIDDLE}" cy="${y}" r="2.5" fill="${color}"/><circle cx="${MIDDLE - 0.7}" cy="${y - 0.7}" r=".8" fill="#fff" fill-opacity=".55"/>`;
  });
  // The seam must stay first: coat, trench and blazer cut a path off the start of this string to
  // get the buttons alone.
  return brush.seam(line) + dots.join('');
}

export const cardigan: Drawing = (brush, isBack) => {
  const cut = turned(
    { ...REGULAR, shoulder: 70, chest: 70, waist: 69, hip: 67, neck: 22, drop: 74 },
    isBack,
  );
  const sleeve = { ...LONG, width: 28 };
  // The neck band ends at 175 in the middle and the opening starts at 172, so no gap shows between
  // them. The first button, at 180, is just below the band.
  return (
    (isBack ? '' : neckInside(brush, cut)) +
    bodyWithSleeves(
      brush,
      cut,
      sleeve,
      { texture: 'knit', inside: bodyFolds(brush, cut) },
      { texture: 'knit' },
    ) +
    ribbedCuffs(brush, cut, sleeve) +
    ribbedHem(brush, cut) +
    neckBand(brush, cut, 9) +
    (isBack ? '' : opening(brush, cut.top + cut.drop + 6, cut.hem, 5, brush.tone(-0.45)))
  );
};

const shirtCollar = (brush: Brush, { top, neck }: Cut, isBack: boolean) => {
  if (isBack) {
    return brush.form(
      symmetric([
        [0, top - 12],
        [neck * 0.7, top - 12, neck, top - 9, neck + 1, top - 4],
        [neck + 6, top + 7],
        [neck * 0.6, top + 12, neck * 0.3, top + 12, 0, top + 12],
      ]),
      { light: 'flat' },
    );
  }
  // Half of the front collar. Both halves stop 1 from the middle, so they almost touch at `top` +
  // 19, just below the neckline.
  const wing = (side: 1 | -1) => {
    const at = (x: number, y: number) => `${MIDDLE + side * x} ${y}`;
    return brush.form(
      `M${at(neck - 6, top - 12)}C${at(neck, top - 8)} ${at(neck + 4, top)} ${at(neck + 8, top + 8)}L${at(20, top + 36)}L${at(1, top + 19)}C${at(12, top + 12)} ${at(neck - 8, top + 2)} ${at(neck - 6, top - 12)}Z`,
      { light: 'flat' },
    );
  };
  return wing(-1) + wing(1);
};

export const shirt: Drawing = (brush, isBack) => {
  const cut = turned(
    { ...REGULAR, neck: 22, drop: 18, hem: 336, chest: 65, waist: 63, hip: 66 },
    isBack,
  );
  const { top, hem } = cut;
  // The lines stand at fixed positions from 80 to 218, whatever the cut. Without stripes the empty
  // string passes through `lines` and adds nothing to body or sleeves.
  const stripes = brush.random.chance(0.3)
    ? Array.from({ length: 24 }, (_, at) => `M${80 + at * 6} ${top}V${hem + 8}`).join('')
    : '';
  const lines =
    stripes &&
    `<path d="${stripes}" stroke="${brush.tone(-0.25)}" stroke-opacity=".5" stroke-width="1"/>`;
  const pocket = `M${MIDDLE + 20} ${top + 66}h26v26l-13 7-13-7Z`;
  const yoke = `M${MIDDLE - 66} ${top + 30}Q${MIDDLE} ${top + 42} ${MIDDLE + 66} ${top + 30}`;
  const pleat = brush.fold([MIDDLE, top + 38], [MIDDLE + 3, 220], [MIDDLE, hem], 5, 1.3);
  const sleeve = { ...LONG, width: 24 };
  // The inside of the neck starts 6 higher than the body, to reach up behind the collar. The seam
  // at -6 and the edge from `opening` at 5 form a strip around the buttons. The collar is last
  // because it covers the upper ends of both.
  return (
    (isBack ? '' : neckInside(brush, { ...cut, top: top - 6, drop: 30 })) +
    bodyWithSleeves(
      brush,
      cut,
      sleeve,
      {
        inside:
          lines + bodyFolds(brush, cut) + (isBack ? brush.seam(yoke) + pleat : brush.seam(pocket)),
      },
      { inside: lines },
    ) +
    cuffs(brush, cut) +
    (isBack
      ? ''
      : brush.seam(`M${MIDDLE - 6} ${top + 20}V${hem + 5}`) +
        opening(brush, top + 26, hem, 7, '#f4f2ec')) +
    shirtCollar(brush, cut, isBack)
  );
};

function cuffs(brush: Brush, { top, shoulder }: Cut): string {
  // Takes the sleeve's end from `LONG`, so it fits sleeves that change neither spread nor length.
  // The shirt changes the width to 24, and the cuff is slightly wider than that.
  const [outer, end] = [shoulder + LONG.spread, top + LONG.length];
  return ([-1, 1] as const)
    .map((side) => {
      const at = (x: number, y: number) => `${MIDDLE + side * x} ${y}`;
      return brush.form(
        `M${at(outer + 1, end - 18)}L${at(outer + 2, end + 2)}L${at(outer - 24, end + 5)}L${at(outer - 25, end - 15)}Z`,
      );
    })
    .join('');
}

export const hoodie: Drawing = (brush, isBack) => {
  const cut = turned(
    { ...REGULAR, shoulder: 71, chest: 71, waist: 71, hip: 66, neck: 27, drop: 22 },
    isBack,
  );
  const { top } = cut;
  // Behind, this is the hanging hood, drawn last over the back. In front, it is the dark inside,
  // whose border the lip covers.
  const hood = isBack
    ? brush.form(
        symmetric([
          [0, top - 14],
          [30, top - 14, 42, top - 4, 44, top + 14],
          [42, top + 46, 20, top + 64, 0, top + 68],
        ]),
        {
          inside: brush.fold(
            [MIDDLE, top - 10],
            [MIDDLE + 4, top + 20],
            [MIDDLE, top + 64],
            8,
            1.4,
          ),
        },
      )
    : brush.form(
        symmetric([
          [0, top - 26],
          [24, top - 26, 38, top - 14, 40, top + 4],
          [38, top + 20, 26, top + 30, 0, top + 36],
        ]),
        {
          color: brush.tone(-0.3),
          light: 'flat',
        },
      );
  // One half of the hood's rim. It passes the middle by 2 at the bottom, so that the second half
  // overlaps the first.
  const lip = (side: 1 | -1) => {
    const at = (x: number, y: number) => `${MIDDLE + side * x} ${y}`;
    return brush.form(
      `M${at(0, top - 27)}C${at(26, top - 28)} ${at(44, top - 14)} ${at(45, top + 8)}C${at(42, top + 26)} ${at(22, top + 36)} ${at(-2, top + 44)}L${at(0, top + 28)}C${at(16, top + 22)} ${at(30, top + 10)} ${at(29, top - 2)}C${at(28, top - 14)} ${at(16, top - 18)} ${at(0, top - 18)}Z`,
    );
  };
  // The tip starts 2 above the end of the cord, so the two join. The cords get different lengths,
  // 46 and 40.
  const cord = (x: number, length: number) =>
    `<path d="M${MIDDLE + x} ${top + 32}q${x / 5} ${length / 2} 0 ${length}" stroke="${brush.tone(0.35)}" stroke-width="2" fill="none"/><path d="M${MIDDLE + x} ${top + 30 + length}v6" stroke="#9a9a98" stroke-width="2.6"/>`;
  const pocket = symmetric([
    [0, 248],
    [26, 248],
    [44, 290],
    [44, 312],
    [0, 314],
  ]);
  return (
    bodyWithSleeves(brush, cut, { ...LONG, width: 28 }, { inside: bodyFolds(brush, cut) }) +
    ribbedCuffs(brush, cut, { ...LONG, width: 28 }) +
    (isBack ? '' : hood) +
    (isBack ? '' : brush.form(pocket, { light: 'flat' })) +
    ribbedHem(brush, cut) +
    (isBack ? hood : lip(-1) + lip(1) + cord(-12, 46) + cord(13, 40))
  );
};
