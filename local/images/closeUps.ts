import type { LocalShape } from '../data/types';
import { figureKindOf } from './figureKinds';
import type { FigureKind } from './figureKinds';

/** The point to show, as fractions of the drawing's width and height, and how much to enlarge it. */
export type CloseUp = readonly [across: number, down: number, zoom: number];
type CloseUps = { detail: CloseUp; texture: CloseUp };

/**
 * `detail` shows collars, clasps and laces. `texture` shows a hem, a toe or a corner, so close that threads
 * are visible.
 */
const CLOSE_UPS: Record<FigureKind, CloseUps> = {
  upper: { detail: [0.52, 0.2, 2.5], texture: [0.36, 0.93, 4.6] },
  lower: { detail: [0.5, 0.12, 2.6], texture: [0.4, 0.94, 4.6] },
  dress: { detail: [0.5, 0.2, 2.6], texture: [0.3, 0.93, 4.6] },
  shoe: { detail: [0.42, 0.5, 2.2], texture: [0.2, 0.78, 4] },
  bag: { detail: [0.5, 0.74, 2.3], texture: [0.22, 0.86, 4.4] },
};
const OTHERS: CloseUps = { detail: [0.5, 0.45, 2], texture: [0.2, 0.86, 3.2] };

/** Exceptions, mostly for thin things, which have little in their middle. */
const OWN: Partial<Record<LocalShape, CloseUps>> = {
  necklace: { detail: [0.5, 0.8, 2.4], texture: [0.48, 0.86, 5] },
  ring: { detail: [0.5, 0.14, 2.4], texture: [0.3, 0.4, 4.4] },
  earrings: { detail: [0.22, 0.4, 2.2], texture: [0.78, 0.6, 4] },
  belt: { detail: [0.8, 0.7, 2.4], texture: [0.3, 0.76, 4.6] },
  sunglasses: { detail: [0.28, 0.5, 2.2], texture: [0.5, 0.36, 4.6] },
  lamp: { detail: [0.5, 0.3, 2], texture: [0.42, 0.84, 3] },
  vase: { detail: [0.5, 0.42, 2], texture: [0.3, 0.84, 3] },
  skirt: { detail: [0.5, 0.12, 2.4], texture: [0.32, 0.94, 4.4] },
};

export function closeUpsOf(shape: LocalShape): CloseUps {
  const kind = figureKindOf(shape);
  return OWN[shape] ?? (kind ? CLOSE_UPS[kind] : OTHERS);
}
