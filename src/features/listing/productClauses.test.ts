/*
 * Checks the catalogue conditions built from the sale boxes, the customer's private sale tags and
 * a silent sale. Each row lists only what is added to the stock conditions, one object per
 * expected clause.
 */
import { Gender } from '../../base/enums';
import { getProductStockFilters } from '../../data/products/getProductStockFilters';
import { noSales, type SaleCheckboxes } from './saleCheckboxes';
import { getProductClause, getProductClauses } from './productClauses';

const stock = getProductStockFilters('ca', 'women');
const sale = { salePrice: { gt: 0 } };
const notOnSale = { salePrice: { exists: false } };
const privateSale = { discountPrice: { name: 'vip,press', gt: 0 } };

type Case = [string, Partial<SaleCheckboxes>, { tags?: boolean; silent?: boolean }, object[]];

// With both boxes ticked, the first clause demands both prices and the second drops `salePrice`. A
// ticked private box without tags adds nothing, yet it still lifts the exclusion of a silent sale,
// hence the bare `{}`.
test.each<Case>([
  ['no box', {}, { tags: true }, [{}]],
  ['no box in a silent sale', {}, { silent: true }, [notOnSale]],
  ['the sale box', { sale: true }, { silent: true }, [sale]],
  ['the sale box of an invited customer', { sale: true }, { tags: true }, [sale, privateSale]],
  ['the private box', { privateSale: true }, { tags: true, silent: true }, [privateSale]],
  ['the private box without an invitation', { privateSale: true }, { silent: true }, [{}]],
  [
    'both boxes',
    { sale: true, privateSale: true },
    { tags: true },
    [{ ...sale, ...privateSale }, privateSale],
  ],
])('%s', (_, boxes, { tags = false, silent = false }, expected) => {
  const shopper = {
    country: 'ca',
    isEligibleForPrivateSales: true,
    privateSaleTags: tags ? ['vip', 'press'] : [],
    isSaleSilent: silent,
  };
  const filters = { brandId: { in: ['7'] } };
  const asked = { gender: Gender.Women, filters, sales: { ...noSales, ...boxes } };
  const clauses = expected.map((clause) => ({ ...stock, ...clause, ...filters }));
  expect(getProductClauses(shopper, asked)).toEqual(clauses);
  // The single clause must stay equal to the first of the list, whatever the boxes are.
  expect(getProductClause(shopper, asked)).toEqual(clauses[0]);
});
