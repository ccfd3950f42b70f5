import { EImageVariant } from '../images/imageVariants';
import {
  calculateMultirowProductListHeight,
  EProductImageSize,
  getNumberItemsVisible,
  getSizeFrom,
  getSkeletonLineSize,
} from './cardSizes';
import { getWidthOutsideCards } from './carouselLayout';
import { getImageDimensions } from './getImageDimensions';
import { getTileImageHeight } from './ProductTile';

const { XL, L, M, S, XS, C2, C3 } = EProductImageSize;

test.each([
  [true, 4.5, undefined, 77, 103],
  [true, 2.5, undefined, 142, 203],
  [false, 3, undefined, 115, 177],
  [false, 2, undefined, 175, 269],
  [false, 2, EImageVariant.MEDIUM_SQUARE_PRODUCT_CARD, 175, 175],
])('cell size: in a row %s, %s visible, variant %s → %s × %s', (...row) => {
  const [horizontalStack, visibleItems, variant, width, height] = row;
  expect(getImageDimensions({ horizontalStack, visibleItems, variant, windowWidth: 375 })).toEqual({
    width,
    height,
  });
});

test.each([
  [115, 161],
  [142.4, 202],
  [77, 103],
])('a tile with the width %s shows an image with the height %s', (width, height) => {
  expect(getTileImageHeight(width, EImageVariant.MEDIUM_PRODUCT_CARD)).toBe(height);
});

test.each([
  [XL, 375, 230, 353],
  [L, 375, 132, 202],
  [M, 375, 90, 138],
  [S, 375, 67, 102],
  [XS, 375, 52, 79],
  [L, 390, 138, 212],
  [S, 390, 70, 107],
])('card %s in a window of %s: %s × %s', (size, windowWidth, width, height) => {
  const margins = getWidthOutsideCards(size);
  expect(getSizeFrom(size, 5, margins, windowWidth)).toEqual({ width, height });
});

test('the size of a card can follow from a grid, a share of the window or an object', () => {
  expect(getSizeFrom(C2, 5, 0, 375)).toEqual({ width: 178, height: 272 });
  expect(getSizeFrom(C3, 5, 0, 375)).toEqual({ width: 115, height: 176 });
  expect(getSizeFrom(undefined, 5, 15, 375).width).toBe(350);
  expect(getSizeFrom({ width: 7, height: 3 }, 5, 15, 375)).toEqual({ width: 7, height: 3 });
  expect(calculateMultirowProductListHeight(2, 78.9, 10)).toBe(168);
});

test('a size that a carousel does not support throws an error', () => {
  expect(() => getNumberItemsVisible(C2)).toThrow(
    'Size 2C not supported in getNumberItemsPerScreen',
  );
  expect(() => getSkeletonLineSize('XXL')).toThrow(
    'Size XXL not supported in getSkeletonLineAmount',
  );
});
