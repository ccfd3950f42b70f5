/*
 * Moves selected products to the top of newest-first lists by overwriting their `createdAt` in
 * place. For each department, the wishes name a shape and its colours in order of preference. A
 * wish takes at most one presentable product, and earlier wishes get later times.
 */
import type { LocalDepartment, LocalProduct, LocalShape } from './types';

/**
 * Lists of the newest products begin with these: shapes and colours that look good side by side, three in a
 * row.
 */
const SHOWCASE: Record<LocalDepartment, readonly (readonly [LocalShape, ...colors: string[]])[]> = {
  women: [
    ['trench', 'beige', 'off-white', 'khaki'],
    ['shoulder-bag', 'brown', 'black'],
    ['chelsea-boot', 'black', 'tan'],
    ['sweater', 'off-white', 'white'],
    ['jeans', 'blue', 'light blue'],
    ['sunglasses', 'brown', 'black'],
    ['dress', 'light blue', 'navy', 'black'],
    ['blazer', 'beige', 'charcoal'],
    ['heel', 'black', 'burgundy'],
    ['coat', 'navy', 'charcoal'],
    ['tote', 'off-white', 'tan'],
    ['skirt', 'grey', 'beige'],
  ],
  men: [
    ['coat', 'charcoal', 'navy', 'black'],
    ['sweater', 'off-white', 'beige'],
    ['boot', 'brown', 'black'],
    ['denim-jacket', 'blue', 'light blue'],
    ['t-shirt', 'white', 'off-white'],
    ['sneaker', 'white', 'off-white'],
    ['trousers', 'khaki', 'beige'],
    ['shirt', 'white', 'light blue', 'grey'],
    ['backpack', 'black', 'navy'],
    ['puffer', 'khaki', 'navy'],
    ['loafer', 'brown', 'black'],
    ['watch', 'silver'],
  ],
  'everything-else': [
    ['vase', 'off-white', 'pink', 'red'],
    ['lamp', 'white', 'off-white'],
    ['candle', 'khaki', 'white'],
    ['cushion', 'brown', 'off-white'],
    ['mug', 'beige', 'white'],
    ['plush', 'beige', 'brown'],
    ['blanket', 'pink', 'white'],
    ['book', 'off-white', 'charcoal'],
    ['bottle', 'grey', 'navy'],
  ],
};

const HOUR = 60 * 60 * 1000;

/**
 * More than half of the sizes must be in stock: 3 of 4 pass, 2 of 4 don't, and a product without
 * variants fails because 0 > 0 is false. Of the prices, only the one in US dollars is checked for
 * a sale.
 */
const isPresentable = ({ isDisplayed, excludedCountries, variants, prices }: LocalProduct) =>
  isDisplayed &&
  excludedCountries.length === 0 &&
  variants.filter(({ stock }) => stock > 0).length * 2 > variants.length &&
  prices.USD?.sale === undefined;

/** Makes these products the newest ones. */
export function promoteShowcase(products: readonly LocalProduct[], newest: number) {
  for (const [department, wishes] of Object.entries(SHOWCASE)) {
    const own = products.filter((one) => one.department === department && isPresentable(one));
    wishes.forEach(([shape, ...wished], at) => {
      const fitting = own.filter((one) => one.shape === shape);
      // The `undefined` at the end accepts any colour, so the first product of the shape is the
      // fallback. Colours without a match add nothing to the list, which leaves the most preferred
      // match in front.
      const [chosen] = [...wished, undefined].flatMap(
        (key) => fitting.find(({ color }) => key === undefined || color.key === key) ?? [],
      );
      // With 12 wishes the first gets `newest` plus 12 hours and the last plus 1 hour, so even the
      // last is later than `newest`.
      if (chosen) chosen.createdAt = newest + (wishes.length - at) * HOUR;
    });
  }
}
