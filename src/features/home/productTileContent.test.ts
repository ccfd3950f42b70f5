import { i18n } from '../../i18n/localeSetup';
import { parseProductTileContent } from './productTileContent';

const size = {
  sku: 'a',
  stock: 2,
  isLowStock: false,
  isOutOfStock: false,
  displaySizeName: 'M',
};
const coat = {
  id: 1,
  code: 'c1',
  name: 'Long Coat',
  gender: 'women',
  brand: { id: 7, name: 'Aldervane' },
  images: [],
  price: {
    sale: null,
    regular: 100,
    formatSale: '',
    fullFormatSale: '',
    formatRegular: '$100',
    fullFormatRegular: '$100 CAD',
  },
  discountPercentage: null,
  isSale: false,
  isPrivateSale: false,
  isNotAvailable: false,
};

it('shows only the designer in a row of products', () => {
  expect(parseProductTileContent({ ...coat, size }, false, i18n.texts.t)).toEqual({
    title: 'Aldervane',
  });
});

test.each([
  [{ size }, 'Size M', undefined],
  [{ size: { ...size, displaySizeName: 'UNI' } }, undefined, undefined],
  [{ size: { ...size, isLowStock: true } }, 'Size M', '2 Items Left'],
  [{ size: { ...size, isLowStock: true, stock: 1 } }, 'Size M', 'One Item Left'],
  [{ size: { ...size, isLowStock: true, isOutOfStock: true } }, 'Size M', 'Size not available'],
  [{ size: { ...size, isOutOfStock: true }, isNotAvailable: true }, 'Size M', 'Not available'],
  [{}, undefined, undefined],
])('the texts of a piece on the wishlist, case %#', (wish, subtitle, caption) => {
  expect(parseProductTileContent({ ...coat, ...wish }, true, i18n.texts.t)).toEqual({
    heading: 'Aldervane',
    title: 'Long Coat',
    subtitle,
    caption,
  });
});
