import { MIDDLE, symmetric } from './brush';
import type { Brush } from './brush';

// The parts of a mannequin. They use the same coordinates as the clothes, so that the clothes fit.

type Point = readonly [x: number, y: number];

const onBothSides = (draw: (at: (x: number, y: number) => string) => string) =>
  [-1, 1].map((side) => draw((x, y) => `${MIDDLE + side * x} ${y}`)).join('');

/** The mannequin has no head: its neck ends in a wooden cap. */
export const neck = (skin: Brush, bottom: number) =>
  skin.form(
    symmetric([
      [0, 34],
      [17.5, 34],
      [17, 54, 17, 70, 24, bottom],
      [0, bottom + 22],
    ]),
    { outline: 0.4 },
  ) +
  skin.form('M132 34a18 5 0 0 1 36 0v5a18 5 0 0 1 -36 0Z', {
    color: '#c49a68',
    light: 'shine',
    isBody: false,
  });

const hand = (skin: Brush, [x, y]: Point) =>
  onBothSides((place) => {
    const at = (dx: number, dy: number) => place(x + dx, y + dy);
    const fingers = [-3, 0.6, 4].map((dx) => `M${at(dx, 32)}L${at(dx - 0.6, 53)}`).join('');
    return skin.form(
      `M${at(-7.5, -10)}C${at(-8, 4)} ${at(-9, 10)} ${at(-11.5, 18)}C${at(-14.5, 27)} ${at(-14, 35)} ${at(-11, 38)}C${at(-9, 38)} ${at(-8, 32)} ${at(-6.6, 28)}C${at(-7, 40)} ${at(-6, 50)} ${at(-3, 57)}C${at(0, 61)} ${at(5, 59)} ${at(6.4, 53)}C${at(9, 40)} ${at(10, 20)} ${at(7.5, -10)}Z`,
      { outline: 0.4, inside: skin.seam(fingers) },
    );
  });

export const hands = (skin: Brush, x: number, y: number) => hand(skin, [x, y]);

export const chest = (skin: Brush) =>
  skin.form(
    symmetric([
      [0, 70],
      [22, 68, 44, 70, 56, 76],
      [58, 130],
      [0, 140],
    ]),
    { outline: 0 },
  );

/** Whole arms, for a dress. */
export const arms = (skin: Brush) =>
  onBothSides((at) =>
    skin.form(
      `M${at(30, 72)}C${at(60, 70)} ${at(71, 86)} ${at(74, 122)}C${at(77, 170)} ${at(84, 215)} ${at(86, 262)}L${at(72, 263)}C${at(68, 215)} ${at(57, 180)} ${at(52, 130)}Z`,
      { outline: 0.4 },
    ),
  ) + hand(skin, [79, 268]);

/** The arms below short sleeves. */
export const bareArms = (skin: Brush) =>
  onBothSides((at) =>
    skin.form(
      `M${at(69, 150)}L${at(96, 150)}C${at(100, 200)} ${at(102, 250)} ${at(102, 300)}L${at(87, 301)}C${at(85, 250)} ${at(78, 200)} ${at(69, 150)}Z`,
      { outline: 0.4 },
    ),
  ) + hand(skin, [94.5, 306]);

export const legs = (skin: Brush, from: number) =>
  onBothSides((at) =>
    skin.form(
      `M${at(4, from)}L${at(43, from)}C${at(42, from + 70)} ${at(33, from + 110)} ${at(33, from + 140)}C${at(37, from + 180)} ${at(32, from + 220)} ${at(26, from + 270)}L${at(12, from + 270)}C${at(8, from + 220)} ${at(8, from + 180)} ${at(11, from + 140)}C${at(10, from + 110)} ${at(4, from + 70)} ${at(4, from)}Z`,
      { outline: 0.4 },
    ),
  );

/** Trouser legs in profile, one above each shoe. */
export function legsInProfile(cloth: Brush, ankle: number): string {
  const leg = cloth.form(
    `M150 -260H254C252 -100 244 40 240 ${ankle + 14}Q204 ${ankle + 22} 162 ${ankle + 8}C160 40 152 -100 150 -260Z`,
    {
      inside:
        cloth.fold([238, ankle - 30], [200, ankle - 16], [164, ankle - 26], 14, 0.8) +
        cloth.fold([200, -100], [206, 0], [200, ankle], 14, 0.9),
    },
  );
  return `<g transform="translate(24 -34)">${leg}</g>${leg}`;
}
