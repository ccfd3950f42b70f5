/*
 * Sorts product shapes by how a mannequin shows them, and leaves shapes without a mannequin, such
 * as things for the home, undefined.
 */
import type { LocalShape } from '../data/types';

/** How a mannequin wears or carries a product. */
export type FigureKind = 'upper' | 'lower' | 'dress' | 'shoe' | 'bag';

/**
 * A shape left out here causes no type error; it is simply treated as having no mannequin.
 */
const KINDS: Record<FigureKind, readonly LocalShape[]> = {
  upper: [
    't-shirt',
    'shirt',
    'hoodie',
    'sweater',
    'cardigan',
    'coat',
    'trench',
    'jacket',
    'denim-jacket',
    'puffer',
    'blazer',
    'vest',
  ],
  lower: ['trousers', 'jeans', 'shorts', 'skirt'],
  dress: ['dress', 'long-dress'],
  shoe: ['sneaker', 'platform-sneaker', 'boot', 'chelsea-boot', 'loafer', 'heel', 'sandal'],
  bag: ['tote', 'shoulder-bag', 'backpack'],
};

export function figureKindOf(shape: LocalShape): FigureKind | undefined {
  return (Object.keys(KINDS) as FigureKind[]).find((kind) => KINDS[kind].includes(shape));
}
