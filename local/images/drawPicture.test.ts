import { createShop } from '../data/createShop';
import { drawPicture } from './drawPicture';
import { drawings } from './drawings';
import { parseTransformation } from './transformation';

test.each([
  ['b_white,c_lpad,g_south,h_200,w_140/f_auto,dpr_2.0', 140, 200, 2, 'south'],
  ['b_white,c_mpad,g_center,h_960,w_375/c_scale,h_960/f_webp,dpr_3.0', 626, 960, 3, 'center'],
  ['w_300', 300, 460, 1, 'center'],
  ['__IMAGE_PARAMS__', 450, 690, 1, 'center'],
  ['h_-5,w_99999,dpr_900', 450, 690, 1, 'center'],
])('reads the size of %s', (text, width, height, pixelRatio, gravity) => {
  expect(parseTransformation(text)).toEqual({ width, height, pixelRatio, gravity });
});

test('every kind of product has a different picture for each view', () => {
  const shop = createShop();
  for (const shape of Object.keys(drawings)) {
    const product = shop.products.find((one) => one.shape === shape);
    const sketches = product?.images.map((address) =>
      drawPicture(shop, address.replace('/images/', '')),
    );
    expect([shape, new Set(sketches?.map((sketch) => JSON.stringify(sketch))).size]).toEqual([
      shape,
      product?.images.length,
    ]);
    for (const sketch of sketches ?? []) {
      expect(sketch).toMatchObject({ width: 450, height: 690 });
      expect(JSON.stringify(sketch)).not.toMatch(/NaN|undefined/);
    }
  }
});

test('an unknown product has no picture', () => {
  expect(
    drawPicture(createShop({ productCount: 1 }), 'w_100/products/7/front.jpg'),
  ).toBeUndefined();
});
