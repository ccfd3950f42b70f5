import { Dimensions } from 'react-native';

import { PORTRAIT_RATIO } from '../images/imageVariants';

/** Named by how many cards the window shows: XL to XS beside one another, half a card last; 2C and 3C in a grid row. */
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

const lookUp = <Value>(table: Partial<Record<string, Value>>, size: string, asker: string) => {
  const value = table[size];
  if (value === undefined) {
    throw new Error(`Size ${size} not supported in ${asker}`);
  }
  return value;
};

export const getNumberItemsVisible = (size: string): number =>
  lookUp(itemsVisible, size, 'getNumberItemsPerScreen');

const getNumberItemsPerRow = (size: string): number =>
  lookUp(itemsPerRow, size, 'getNumberItemsPerRow');

/** How wide the grey lines under a loading card's picture are. */
export const getSkeletonLineSize = (size: string): readonly `${number}%`[] =>
  lookUp(skeletonLines, size, 'getSkeletonLineAmount');

/**
 * The picture of a card. A number is the share of the window that it may take; a size given by the
 * caller stays as it is.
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
