/*
 * Dresses a mannequin in a product that has already been drawn. Two brushes are made from the
 * seed, one for the mannequin and one for the clothes it wears besides the product; the scene for
 * the product's kind then stacks body, clothes and garment in painting order. A scene also names
 * the point to centre on and its scale, which the caller uses to place it. Both brushes share the
 * caller's list of surfaces.
 */
import type { LocalShape } from '../data/types';
import { arms, bareArms, chest, hands, legs, legsInProfile, neck } from './body';
import { createBrush, MIDDLE } from './brush';
import type { Brush, Surface } from './brush';
import type { FigureKind } from './figureKinds';
import { trousers } from './lowerBody';
import type { Placed } from './studio';
import { coat } from './tailoring';
import { sweater } from './tops';

/** Colours of the mannequins. */
const PAINTS = ['#ebe7e1', '#dcd6cd', '#f0ede8'];
/**
 * Muted colours for the clothes that accompany the product.
 */
const QUIET = ['#2b2b2f', '#4a4b4f', '#8b8578', '#c9c1b1', '#2c3448'];

/** Where the sleeves of short jackets end (`WRISTS`), and where trousers end above shoes (`ANKLES`). */
const WRISTS: Partial<Record<LocalShape, number>> = {
  jacket: 298,
  'denim-jacket': 300,
  blazer: 306,
  puffer: 310,
};
const ANKLES: Partial<Record<LocalShape, number>> = {
  boot: 110,
  'chelsea-boot': 110,
  heel: 168,
  sandal: 206,
  loafer: 196,
};

/** A mannequin with its clothes, and its place in the picture. */
type Scene = Placed;
type Dress = (garment: string, shape: LocalShape, skin: Brush, cloth: Brush) => Scene;

/**
 * Narrowing by 16 before widening by 1.12 keeps the middle in place: (150 - 16) × 1.12 is about
 * 150. The trousers' zero height lands at 212.
 */
const belowWaist = (cloth: Brush) =>
  `<g transform="translate(0 212) scale(1.12 1.2) translate(-16 0)">${trousers(cloth, false)}</g>`;

/**
 * Multiplying each horizontal step by side mirrors the shoe. The steps add up to 0 (30 + 9 - 45 +
 * 6), so the path closes where it began.
 */
const shoes = (cloth: Brush) =>
  [-1, 1]
    .map((side) =>
      cloth.form(
        `M${MIDDLE + side * 16} 380h${side * 30}q${side * 13} 30 ${side * 9} 50q${side * -22} 10 ${side * -45} 0q${side * -3} -24 ${side * 6} -50Z`,
        { color: '#29282b', light: 'shine' },
      ),
    )
    .join('');

/**
 * The record must have an entry for each kind, so a new FigureKind does not compile until its
 * scene exists.
 */
const scenes: Record<FigureKind, Dress> = {
  // The garment is painted last, over the trousers and arms. A vest gets a sweater beneath it, and
  // shapes without an entry in WRISTS have sleeves ending at 322.
  upper: (garment, shape, skin, cloth) => ({
    content:
      belowWaist(cloth) +
      neck(skin, 96) +
      (shape === 't-shirt' ? bareArms(skin) : hands(skin, 98, WRISTS[shape] ?? 322)) +
      (shape === 'vest' ? sweater(cloth, false) : '') +
      garment,
    x: 150,
    y: 218,
    scale: 1.12,
  }),
  // Bare legs are needed just for shorts and skirts. The sweater is raised by 246 and painted
  // after the garment, so it falls over the waistband.
  lower: (garment, shape, skin, cloth) => ({
    content:
      (shape === 'shorts' || shape === 'skirt' ? legs(skin, 190) : '') +
      shoes(cloth) +
      garment +
      `<g transform="translate(0 -246)">${hands(skin, 98, 322)}${sweater(cloth, false)}</g>`,
    x: 150,
    y: 214,
    scale: 1.02,
  }),
  dress: (garment, _, skin) => ({
    content: neck(skin, 74) + chest(skin) + legs(skin, 250) + arms(skin) + garment,
    x: 150,
    y: 226,
    scale: 1.1,
  }),
  shoe: (garment, shape, _, cloth) => ({
    content: legsInProfile(cloth, ANKLES[shape] ?? 188) + garment,
    x: 160,
    y: 150,
    scale: 0.98,
  }),
  // The bag hangs over the coat at roughly half size: a point at 150 across lands at 158 + 150 ×
  // 0.56 = 242, to the side of the body.
  bag: (garment, _, skin, cloth) => ({
    content:
      belowWaist(cloth) +
      neck(skin, 84) +
      hands(skin, 98, 322) +
      coat(cloth, false) +
      `<g transform="translate(158 158) scale(.56)">${garment}</g>`,
    x: 164,
    y: 232,
    scale: 1.06,
  }),
};

/** A mannequin that wears or carries the product. The same product always has the same mannequin. */
export function dressFigure(
  shape: LocalShape,
  kind: FigureKind,
  seed: number,
  garment: string,
  prefix: string,
  surfaces: Surface[],
): Scene & { definitions: string } {
  const skin = createBrush(PAINTS[seed % PAINTS.length] ?? '#ebe7e1', seed, {
    prefix: `${prefix}s`,
    surfaces,
    softness: 0,
  });
  // Dropping three bits lets the cloth change independently of the skin, which changes with each
  // seed. Seed 13 takes PAINTS[1] and QUIET[1]; seed 14 takes PAINTS[2] with the same cloth.
  const cloth = createBrush(QUIET[(seed >> 3) % QUIET.length] ?? '#2b2b2f', seed, {
    prefix: `${prefix}q`,
    surfaces,
    softness: 0.6,
  });
  const scene = scenes[kind](garment, shape, skin, cloth);
  // Definitions are read after the scene has been drawn with both brushes; keep that order.
  return { ...scene, definitions: skin.definitions() + cloth.definitions() };
}
