import { Dimensions } from 'react-native';

import { PORTRAIT_RATIO } from '../images/imageVariants';

/** XL to XS are for carousels, which show 1.5 to 5.5 cards at once; 2C and 3C for grids of 2 or 3 columns. */
export enum EProductImageSize {
  XL = 'XL',
  C2 = '2C',
  L = 'L',
  C3 = '3C',
  M = 'M',
  S = 'S',
  XS = 'XS',
}

export type ImageSize = { width: number; height: number };

const IMAGE_RATIO = PORTRAIT_RATIO;

const itemsVisible: Partial<Record<string, number>> = {
  [EProductImageSize.XL]: 1.5,
  [EProductImageSize.L]: 2.5,
  [EProductImageSize.M]: 3.5,
  [EProductImageSize.S]: 4.5,
  [EProductImageSize.XS]: 5.5,
};

const itemsPerRow: Partial<Record<string, number>> = {
  [EProductImageSize.C2]: 2,
  [EProductImageSize.C3]: 3,
};

const skeletonLines: Partial<Record<string, readonly `${number}%`[]>> = {
  [EProductImageSize.XL]: ['100%', '100%', '40%', '70%'],
  [EProductImageSize.L]: ['100%', '100%', '40%', '70%'],
  [EProductImageSize.C2]: ['100%', '100%', '40%'],
  [EProductImageSize.C3]: ['100%', '40%'],
  [EProductImageSize.M]: ['100%', '40%'],
  [EProductImageSize.S]: ['100%', '40%'],
  [EProductImageSize.XS]: [],
};

const lookUp = <Value>(table: Partial<Record<string, Value>>, size: string, caller: string) => {
  const value = table[size];
  if (value === undefined) {
    throw new Error(`Size ${size} not supported in ${caller}`);
  }
  return value;
};

export const getNumberItemsVisible = (size: string): number =>
  lookUp(itemsVisible, size, 'getNumberItemsPerScreen');

const getNumberItemsPerRow = (size: string): number =>
  lookUp(itemsPerRow, size, 'getNumberItemsPerRow');

/** The widths of the grey lines under the image of a loading card. */
export const getSkeletonLineSize = (size: string): readonly `${number}%`[] =>
  lookUp(skeletonLines, size, 'getSkeletonLineAmount');

/**
 * The size of a card's image. A number is the card's share of the window's width. An object is returned
 * unchanged.
 */
export const getSizeFrom = (
  size: EProductImageSize | ImageSize | number = 1,
  gap = 0,
  margins = 0,
  windowWidth = Dimensions.get('window').width,
): ImageSize => {
  if (typeof size === 'object') return size;
  const available = windowWidth - margins;
  const cellWidth =
    typeof size === 'number'
      ? available * size
      : available / (itemsVisible[size] ?? getNumberItemsPerRow(size));
  const width = cellWidth - gap * 2;
  return { width: Math.round(width), height: Math.round(width * IMAGE_RATIO) };
};

export const calculateMultirowProductListHeight = (
  rows: number,
  itemHeight: number,
  rowGap: number,
): number => Math.ceil(itemHeight) * rows + rowGap * (rows - 1);
