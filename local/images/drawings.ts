import type { LocalShape } from '../data/types';
import * as accessories from './accessories';
import * as bags from './bags';
import * as dresses from './dresses';
import * as house from './house';
import * as lowerBody from './lowerBody';
import * as outerwear from './outerwear';
import * as shoes from './shoes';
import * as tailoring from './tailoring';
import * as tops from './tops';
import type { Drawing } from './tops';

/** The edges of a drawing on its sheet, which is 300 wide and 460 high. */
export type Extent = readonly [left: number, top: number, right: number, bottom: number];

const UPPER: Extent = [34, 64, 266, 340];
const SHOES: Extent = [34, 132, 290, 316];

export const drawings: Record<LocalShape, readonly [draw: Drawing, extent: Extent]> = {
  't-shirt': [tops.tShirt, [42, 84, 258, 342]],
  shirt: [tops.shirt, [34, 76, 266, 344]],
  hoodie: [tops.hoodie, UPPER],
  sweater: [tops.sweater, [34, 84, 266, 340]],
  cardigan: [tops.cardigan, [34, 84, 266, 340]],
  coat: [tailoring.coat, [34, 62, 266, 404]],
  trench: [tailoring.trench, [34, 62, 266, 400]],
  jacket: [outerwear.leatherJacket, [34, 62, 266, 310]],
  'denim-jacket': [outerwear.denimJacket, [34, 62, 266, 310]],
  puffer: [outerwear.puffer, [28, 56, 272, 330]],
  blazer: [tailoring.blazer, [34, 62, 266, 330]],
  vest: [outerwear.vest, [70, 62, 230, 326]],
  trousers: [lowerBody.trousers, [70, 46, 230, 412]],
  jeans: [lowerBody.jeans, [70, 46, 230, 412]],
  shorts: [lowerBody.shorts, [56, 46, 244, 240]],
  skirt: [lowerBody.skirt, [40, 46, 260, 380]],
  dress: [dresses.dress, [56, 58, 244, 352]],
  'long-dress': [dresses.longDress, [66, 30, 234, 420]],
  bra: [dresses.bra, [36, 80, 264, 280]],
  briefs: [dresses.briefs, [52, 168, 248, 314]],
  socks: [dresses.socks, [86, 74, 256, 374]],
  swimsuit: [dresses.swimsuit, [90, 64, 210, 352]],
  babygrow: [house.babygrow, [38, 86, 262, 372]],
  sneaker: [shoes.sneaker, SHOES],
  'platform-sneaker': [shoes.platformSneaker, [34, 132, 290, 334]],
  boot: [shoes.boot, [30, 92, 306, 322]],
  'chelsea-boot': [shoes.chelseaBoot, [30, 64, 306, 322]],
  loafer: [shoes.loafer, [34, 160, 290, 312]],
  heel: [shoes.heel, [30, 138, 288, 316]],
  sandal: [shoes.sandal, [34, 174, 290, 314]],
  tote: [bags.tote, [40, 66, 260, 372]],
  'shoulder-bag': [bags.shoulderBag, [44, 60, 256, 356]],
  backpack: [bags.backpack, [62, 92, 238, 376]],
  pouch: [bags.pouch, [38, 184, 276, 340]],
  wallet: [bags.wallet, [50, 172, 250, 328]],
  belt: [accessories.belt, [40, 176, 260, 326]],
  beanie: [accessories.beanie, [50, 116, 250, 322]],
  cap: [accessories.cap, [16, 136, 254, 310]],
  scarf: [accessories.scarf, [74, 56, 228, 398]],
  gloves: [accessories.gloves, [60, 76, 240, 362]],
  sunglasses: [accessories.sunglasses, [30, 154, 270, 288]],
  necklace: [accessories.necklace, [80, 86, 220, 368]],
  ring: [accessories.ring, [64, 134, 236, 336]],
  earrings: [accessories.earrings, [34, 140, 266, 342]],
  watch: [accessories.watch, [80, 56, 226, 404]],
  tie: [accessories.tie, [110, 60, 190, 396]],
  candle: [house.candle, [74, 132, 226, 352]],
  vase: [house.vase, [66, 20, 234, 362]],
  lamp: [house.lamp, [56, 88, 244, 390]],
  blanket: [house.blanket, [40, 164, 260, 362]],
  cushion: [house.cushion, [44, 144, 256, 348]],
  mug: [house.mug, [74, 172, 258, 332]],
  bottle: [house.bottle, [92, 86, 208, 384]],
  book: [house.book, [58, 104, 242, 362]],
  plush: [house.plush, [58, 54, 242, 374]],
};

/** How softly things hang, from 0 to 1. Shapes that are missing here have 1, like thin cloth. */
const SOFTNESS: [softness: number, shapes: readonly LocalShape[]][] = [
  [
    0,
    [
      'sneaker',
      'platform-sneaker',
      'boot',
      'chelsea-boot',
      'loafer',
      'heel',
      'sandal',
      'wallet',
      'belt',
      'sunglasses',
      'necklace',
      'ring',
      'earrings',
      'watch',
      'candle',
      'vase',
      'lamp',
      'mug',
      'bottle',
      'book',
    ],
  ],
  [0.25, ['tote', 'shoulder-bag', 'backpack', 'pouch', 'cap', 'tie', 'plush']],
  [0.5, ['coat', 'blazer', 'jacket', 'puffer', 'vest', 'trousers', 'beanie', 'gloves']],
  [0.7, ['trench', 'denim-jacket', 'jeans', 'sweater', 'cardigan', 'hoodie', 'scarf']],
];

export const softnessOf = (shape: LocalShape): number =>
  SOFTNESS.find(([, shapes]) => shapes.includes(shape))?.[0] ?? 1;
