/** A customer who has been here before: the launch leads straight to the home page. */
export const returningCustomer = {
  splashVideoViewed: true,
  preferredGender: 'women',
  country: 'ca',
};

export const emptyPage = { path: '/', content: '[data-testid="firstContent"]' };
export const home = { path: '/', content: '[data-testid="homeSearchButton"]' };

const tile = (index) => `[data-testid="productGridItem_${index}"]`;

/** Each is scrolled from its first tile to its last one. */
export const grid = { path: '/@components#productGrid', first: tile(0), last: tile(499) };
export const listing = {
  path: '/',
  link: 'korvel:///en-ca/women/products',
  first: tile(0),
  last: tile(539), // the end of the tenth page
};

export const product = 'https://www.korvel.example/en-ca/women/product/ulla-ferrand/skirt/100129';
export const gallery = {
  link: product,
  target: '[data-testid="pdpGallerryImagesContainer"]',
  way: { x: 0, y: 260 },
};
export const carousel = {
  link: product,
  target: '[data-testid="pdpProductCarouselList"]',
  way: { x: 160, y: 0 },
};
