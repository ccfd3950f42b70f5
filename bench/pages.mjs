/** Stored values of a returning customer, with which the app skips the onboarding. */
export const returningCustomer = {
  splashVideoViewed: true,
  preferredGender: 'women',
  country: 'ca',
};

export const emptyPage = { path: '/', content: '[data-testid="firstContent"]' };
export const home = { path: '/', content: '[data-testid="homeSearchButton"]' };

const tile = (index) => `[data-testid="productGridItem_${index}"]`;

/** The benchmark scrolls this listing from its first tile to the end of its tenth page. */
export const listing = {
  link: 'korvel:///en-ca/women/products',
  first: tile(0),
  last: tile(539),
};

/** The parts of a product page that the benchmark swipes, and how far in pixels. */
export const product = {
  link: 'https://www.korvel.example/en-ca/women/product/ulla-ferrand/skirt/100129',
  parts: [
    { name: 'gallery', target: '[data-testid="pdpGallerryImagesContainer"]', x: 0, y: 260 },
    { name: 'carousel', target: '[data-testid="pdpProductCarouselList"]', x: 160, y: 0 },
  ],
};
