import type { LocalDepartment } from '../data/types';
import type { HomeText } from './homeTexts';

/** A row of the home page: which products it shows and which listing it opens. */
export type ProductRow = {
  title: HomeText;
  layout: string;
  sort: string;
  categories?: number[];
  salesOnly?: boolean;
};

const row = (
  title: HomeText,
  layout: string,
  categories?: number[],
  sort = 'position-desc',
): ProductRow => ({
  title,
  layout: `HomeWidgetProduct${layout}`,
  sort,
  categories,
});

const sale: ProductRow = { ...row('sale', 'M', undefined, 'trending-desc'), salesOnly: true };

const FASHION: ProductRow[] = [
  row('newArrivals', 'XL'),
  row('shoes', 'XSTwoRows', [200]),
  row('trending', 'M', undefined, 'trending-desc'),
  row('bags', 'XLSquare', [300]),
  sale,
  row('accessories', 'XSThreeRows', [400]),
  row('knitwear', 'M', [120]),
  row('jewellery', 'MSquare', [460, 470]),
  row('outerwear', 'XL', [130]),
];

/** Together, the departments use every layout that the app's home page has. */
export const productRows: Record<LocalDepartment, ProductRow[]> = {
  men: FASHION,
  women: FASHION,
  'everything-else': [
    row('newArrivals', 'MSquare'),
    row('decor', 'XSTwoRowsSquare', [510]),
    row('trending', 'XLSquare', undefined, 'trending-desc'),
    sale,
    row('kids', 'M', [600]),
    row('books', 'XSThreeRowsSquare', [530, 540]),
  ],
};

export const heroes: Record<LocalDepartment, { title: HomeText; categories: number[] }> = {
  men: { title: 'heroMen', categories: [131] },
  women: { title: 'heroWomen', categories: [130] },
  'everything-else': { title: 'heroHouse', categories: [510] },
};
