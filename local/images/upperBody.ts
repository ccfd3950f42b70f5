/*
 * Computes the outlines that garments for the upper body share and has the brush turn them into
 * SVG markup. A `Cut` and a `Sleeve` hold the measurements; the path functions derive their points
 * from these, with x counted from the middle and y growing downwards. `bodyWithSleeves` joins body
 * and arms, while neck, hem and cuff pieces are separate strings that a drawing puts before or
 * after it. They repeat the arithmetic of the body and sleeve outlines, so a change there must be
 * made in them too.
 */
import { MIDDLE, symmetric } from './brush';
import type { Brush, FormOptions } from './brush';

/** The measurements of a garment for the upper body. Widths are measured from its middle. */
export type Cut = {
  /**
   * The height at which neckline and shoulder meet. Sleeves and neck pieces are measured from
   * here.
   */
  top: number;
  /**
   * The outline reaches 7 lower in the middle.
   */
  hem: number;
  neck: number;
  /** How deep the neckline is. */
  drop: number;
  shoulder: number;
  chest: number;
  /**
   * Pulls the side inwards without being reached: the trench's 58 gives a narrowest half width of
   * about 61.
   */
  waist: number;
  hip: number;
};

export const REGULAR: Cut = {
  top: 92,
  hem: 330,
  neck: 25,
  drop: 20,
  shoulder: 68,
  chest: 66,
  waist: 64,
  hip: 67,
};

/**
 * Runs from the middle of the neckline over shoulder and side to the middle of the hem. `REGULAR`
 * gives (0, 112), (25, 92), (62, 107), (66, 170), (67, 328) and (0, 337); the other pairs bend the
 * curves between these points.
 */
export function bodyPath({ top, hem, neck, drop, shoulder, chest, waist, hip }: Cut): string {
  return symmetric([
    [0, top + drop],
    [neck * 0.6, top + drop, neck * 0.92, top + drop * 0.6, neck, top],
    [neck + (shoulder - neck) * 0.4, top + 5, shoulder - 18, top + 8.5, shoulder - 6, top + 15],
    [shoulder - 5, top + 38, chest - 3, top + 54, chest, top + 78],
    [
      waist - 1,
      top + 78 + (hem - top - 78) * 0.35,
      waist - 2,
      hem - (hem - top) * 0.28,
      hip,
      hem - 2,
    ],
    [hip * 0.7, hem + 5, hip * 0.35, hem + 7, 0, hem + 7],
  ]);
}

/** The inside of the back, seen through the neckline, with the maker's label. */
export function neckInside(brush: Brush, { top, neck, drop }: Cut): string {
  // Extends 2 below the body's neckline. Drawn before the body, it leaves no gap there.
  const path = symmetric([
    [0, top + 5],
    [neck * 0.5, top + 5, neck * 0.85, top + 3, neck, top],
    [neck * 0.98, top + drop * 0.7, neck * 0.7, top + drop + 2, 0, top + drop + 2],
  ]);
  return (
    brush.form(path, { color: brush.tone(-0.38), light: 'none' }) + brush.label(MIDDLE, top + 7, 17)
  );
}

export function neckBand(brush: Brush, { top, neck, drop }: Cut, width: number): string {
  // The inner edge follows the neckline of `bodyPath` and the outer one lies beyond it: a neck of
  // 25 and a width of 9 give 31.75.
  const outer = neck + width * 0.75;
  const path = symmetric([
    [0, top + drop + width],
    [
      outer * 0.62,
      top + drop + width,
      outer * 0.95,
      top + drop * 0.62 + width * 0.4,
      outer,
      top + 2,
    ],
    [neck, top - 3],
    [neck * 0.95, top + drop * 0.6, neck * 0.6, top + drop, 0, top + drop],
  ]);
  return brush.form(path, { texture: 'rib', light: 'flat' });
}

/**
 * `length` counts down from the cut's `top`, `spread` outwards from its shoulder, and `width`
 * inwards from the outer end. With `REGULAR`, `LONG` ends at 328, between 85 and 110 from the
 * middle.
 */
export type Sleeve = { length: number; width: number; spread: number; cuff: number };

export const LONG: Sleeve = { length: 236, width: 25, spread: 42, cuff: 0 };
export const SHORT: Sleeve = { length: 92, width: 42, spread: 34, cuff: 0 };

/**
 * Goes down the outer side, across the end and up the inner side. It starts and returns inside the
 * body's outline, so that the sleeve overlaps the body at the armhole.
 */
function sleevePath({ top, shoulder, chest }: Cut, sleeve: Sleeve, side: 1 | -1): string {
  const at = (x: number, y: number) => `${MIDDLE + side * x} ${y}`;
  const { length, width, spread } = sleeve;
  const end = top + length;
  const outer = shoulder + spread;
  return [
    `M${at(shoulder - 13, top + 11)}`,
    `C${at(shoulder + 3, top + 14)} ${at(shoulder + spread * 0.6, top + length * 0.3)} ${at(outer - 5, end - length * 0.3)}`,
    `L${at(outer, end)}`,
    `Q${at(outer - width * 0.5, end + 5)} ${at(outer - width, end + 2)}`,
    `C${at(outer - width - 5, end - length * 0.3)} ${at(chest + 6, top + 70 + length * 0.18)} ${at(chest - 3, top + 72)}`,
    `C${at(chest - 10, top + 52)} ${at(shoulder - 15, top + 32)} ${at(shoulder - 13, top + 11)}Z`,
  ].join('');
}

/** Both sleeves, with the creases of hanging arms. */
function sleeves(brush: Brush, cut: Cut, sleeve: Sleeve, options: FormOptions = {}): string {
  return ([-1, 1] as const)
    .map((side) => {
      const x = (value: number) => MIDDLE + side * value;
      const elbow = cut.top + sleeve.length * 0.55;
      const edge = cut.shoulder + sleeve.spread;
      // `SHORT`, at 92, gets one crease near the armpit. Longer sleeves get two at the elbow and
      // one down the upper arm.
      const creases =
        sleeve.length < 140
          ? brush.fold(
              [x(cut.chest - 4), cut.top + 46],
              [x(edge - 24), cut.top + 62],
              [x(edge - 10), cut.top + 92],
              10,
            )
          : brush.fold(
              [x(edge - 2), elbow - 16],
              [x(edge - 16), elbow - 2],
              [x(edge - 30), elbow - 8],
              12,
              0.6,
            ) +
            brush.fold(
              [x(edge), elbow + 12],
              [x(edge - 14), elbow + 22],
              [x(edge - 24), elbow + 12],
              11,
              0.5,
            ) +
            brush.fold(
              [x(cut.shoulder - 6), cut.top + 36],
              [x(edge - 24), cut.top + 90],
              [x(edge - 20), elbow],
              9,
              0.8,
            );
      // `inside` comes after the spread, or the caller's value would replace the creases. Here the
      // shirt's stripes are added to them.
      return brush.form(sleevePath(cut, sleeve, side), {
        ...options,
        inside: creases + (options.inside ?? ''),
      });
    })
    .join('');
}

/** Draws the body first, so that the arms are in front of it and show their seams. */
export function bodyWithSleeves(
  brush: Brush,
  cut: Cut,
  sleeve: Sleeve,
  body: FormOptions = {},
  arms: FormOptions = {},
): string {
  return brush.form(bodyPath(cut), body) + sleeves(brush, cut, sleeve, arms);
}

/** Folds from the chest to the hem. */
export function bodyFolds(brush: Brush, { top, hem, chest, hip }: Cut, strength = 1): string {
  // One random shift moves all folds together, so they seem to belong to the same cloth. The last
  // one goes the other way: with a shift of 5, its lower end moves by -2.
  const shift = brush.random.whole(-9, 9);
  const x = (value: number) => MIDDLE + value;
  // The middle point is halfway between the ends, moved sideways by `bend`.
  const fold = (
    from: number,
    fromY: number,
    to: number,
    toY: number,
    bend: number,
    width: number,
    share: number,
  ) =>
    brush.fold(
      [x(from), fromY],
      [x((from + to) / 2 + bend), (fromY + toY) / 2],
      [x(to), toY],
      width,
      strength * share,
    );
  return [
    fold(-chest - 2, top + 60, -chest * 0.42 + shift, top + 150, 10, 15, 0.7),
    fold(chest + 2, top + 62, chest * 0.36 + shift, top + 160, -12, 16, 0.6),
    fold(-hip * 0.55, top + 120, -hip * 0.6 + shift, hem + 6, -5, 17, 0.8),
    fold(shift * 0.6, top + 150, shift - 6, hem + 8, 5, 15, 0.6),
    fold(hip * 0.5, top + 130, hip * 0.62 - shift * 0.4, hem + 6, 6, 18, 0.8),
  ].join('');
}

/**
 * Shares the body's lowest point and is 0.5 wider at the hip, so it covers the plain edge when
 * drawn after the body.
 */
export function ribbedHem(brush: Brush, { hem, hip }: Cut, height = 15): string {
  const path = symmetric([
    [0, hem - height + 6],
    [hip * 0.3, hem - height + 6, hip * 0.6, hem - height + 5, hip + 0.5, hem - height],
    [hip - 2, hem + 1],
    [hip * 0.6, hem + 6, hip * 0.3, hem + 7, 0, hem + 7],
  ]);
  return brush.form(path, { texture: 'rib', light: 'round' });
}

/**
 * Needs the sleeve that the arms were drawn with, because its corners come from the same `outer`
 * and `end`.
 */
export function ribbedCuffs(
  brush: Brush,
  { top, shoulder }: Cut,
  { length, width, spread }: Sleeve,
): string {
  return ([-1, 1] as const)
    .map((side) => {
      const at = (x: number, y: number) => `${MIDDLE + side * x} ${y}`;
      const [outer, end] = [shoulder + spread, top + length];
      return brush.form(
        `M${at(outer - 1, end - 15)}L${at(outer - 1, end + 1)}Q${at(outer - width / 2, end + 6)} ${at(outer - width + 1, end + 3)}L${at(outer - width - 0.5, end - 13)}Q${at(outer - width / 2, end - 10)} ${at(outer - 1, end - 15)}Z`,
        { texture: 'rib' },
      );
    })
    .join('');
}
