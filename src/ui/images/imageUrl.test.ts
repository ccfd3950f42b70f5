import { ECloudinaryCDN, getCloudinaryPixelRatio, getImageUrl } from './imageUrl';
import { EImageVariant } from './imageVariants';

const android13 = { platform: 'android', systemVersion: '13' } as const;
const plain = { ...android13, formats: undefined, isChinaHost: false, pixelRatio: 2.75 };
const card = EImageVariant.MEDIUM_PRODUCT_CARD;
const template = 'https://host/shop/__IMAGE_PARAMS__/1.jpg';

test('an image URL contains the size of its variant and the pixel ratio', () => {
  expect(getImageUrl(template, card, plain)).toBe(
    'https://host/shop/b_white,c_lpad,g_south,h_200,w_140/f_auto,dpr_2.0/1.jpg',
  );
  expect(getImageUrl(template, EImageVariant.PRODUCT_DETAIL, { ...plain, pixelRatio: 3 })).toBe(
    'https://host/shop/b_white,c_mpad,g_center,h_960,w_375/c_scale,h_960/f_auto,dpr_3.0/1.jpg',
  );
  expect(
    getImageUrl(template, EImageVariant.WISHLIST_PRODUCT_CARD, { ...plain, pixelRatio: 3 }),
  ).toContain('b_white,c_mpad,g_south,h_408,w_276/f_auto,dpr_2.0/');
});

test.each([
  [1.5, false, 'dpr_1.0'],
  [2, false, 'dpr_2.0'],
  [2.75, true, 'dpr_2.0'],
  [3, false, 'dpr_2.0'],
  [3.5, true, 'dpr_3.0'],
])('pixel ratio %s, 3.0 allowed: %s → %s', (ratio, isThreeAllowed, expected) => {
  expect(getCloudinaryPixelRatio(ratio, isThreeAllowed)).toBe(expected);
});

test.each([
  ['f_webp', 'android', '4.4', 'f_webp'],
  ['f_webp', 'ios', '14.4.1', 'f_webp'],
  ['f_webp', 'ios', '13.7', 'f_auto'],
  ['f_heic', 'android', '10', 'f_heic'],
  ['f_heic', 'android', '9', 'f_auto'],
  ['f_heic', 'ios', 'unknown', 'f_auto'],
  ['f_png', 'ios', '18', 'f_auto'],
  [undefined, 'ios', '18', 'f_auto'],
] as const)('format %s on %s %s → %s', (configured, platform, systemVersion, expected) => {
  const options = { ...plain, platform, systemVersion, formats: { [card]: configured } };
  expect(getImageUrl(template, card, options)).toContain(`/${expected},`);
});

test('a URL without a placeholder stays the same, and only China has another host', () => {
  const address = `https://${ECloudinaryCDN.default}/__IMAGE_PARAMS__/__IMAGE_PARAMS__.jpg`;
  expect(getImageUrl(undefined, card, plain)).toBe('');
  expect(getImageUrl('https://host/1.jpg', card, plain)).toBe('https://host/1.jpg');
  expect(getImageUrl(address, card, plain)).toMatch(/dpr_2\.0\/__IMAGE_PARAMS__\.jpg$/);
  expect(getImageUrl(address, card, { ...plain, isChinaHost: true })).toContain(
    `https://${ECloudinaryCDN.china}/`,
  );
});
