/*
 * Turns a sort order into score functions and puts products in that order. The text of a request
 * becomes a `SortEntry`, each entry becomes a score, and `sortProducts` compares products score by
 * score until two of them differ. The scores depend on the country, because prices do. The given
 * list stays as it is, since the sorting happens on a new array.
 */
import { OrderByField } from '../../src/data/catalogue/generated';
import { DAY } from '../data/clock';
import { findCountry, lowestPrice, priceIn } from '../data/prices';
import type { LocalLanguage, LocalProduct, LocalShop } from '../data/types';
import { relevance } from './textSearch';

export type SortEntry = {
  field: OrderByField;
  direction: 'ASC' | 'DESC';
  privateSaleNames?: string[] | null;
};

/** Parses a sort order of the commerce API, such as "price-asc". */
export function parseSort(text: string | null | undefined): { orderBy: SortEntry[] } {
  // "price-asc" gives "price" and "asc". Without a text, the order is `position` with no
  // direction, which means the newest first.
  const [word = 'position', direction] = text?.split('-') ?? [];
  const name = word === 'recommendation' ? 'new_arrivals' : word;
  const field = Object.values(OrderByField).find((known) => known === name);
  if (!field) throw new Error(`The shop can't sort by "${word}"`);
  // Only the exact word "asc" sorts upwards. A missing or different direction sorts downwards.
  return { orderBy: [{ field, direction: direction === 'asc' ? 'ASC' : 'DESC' }] };
}

type Score = (product: LocalProduct) => number;

function scoreBy(shop: LocalShop, country: string, { field, privateSaleNames }: SortEntry): Score {
  const place = findCountry(shop, country);
  const lowest: Score = (product) =>
    lowestPrice(shop, priceIn(product, place), privateSaleNames ?? []).amount;
  // The part of the regular price that is taken off: a lowest price of 150 for a regular 200 gives
  // 0.25.
  const discount: Score = (product) => 1 - lowest(product) / priceIn(product, place).regular;
  // The record type demands a score for each `OrderByField`, so a new field fails to compile until
  // it has one here. In `markdown`, reductions of 0.28 and 0.32 both round to 3, and the small
  // fraction from `createdAt` then decides.
  const scores: Record<OrderByField, Score> = {
    id: ({ id }) => id,
    price: lowest,
    discount,
    sale: discount,
    // The largest reductions first. Among products with about the same reduction, the newest first.
    markdown: (product) => Math.round(discount(product) * 10) + product.createdAt / (DAY * 1e6),
    trending: ({ popularity }) => popularity,
    impulse_buy: ({ popularity }) => popularity,
    // One point of popularity weighs as much as 120 days of newness.
    new_arrivals: ({ popularity, createdAt }) => popularity * 120 + createdAt / DAY,
    position: ({ createdAt }) => createdAt,
  };
  return scores[field];
}

type SortOptions = {
  country: string;
  language: LocalLanguage;
  query: string;
  orderBy: readonly SortEntry[];
};

/** Without `orderBy`, a search starts with the best matches, and any other list with the newest products. */
export function sortProducts(
  shop: LocalShop,
  products: readonly LocalProduct[],
  { country, language, query, orderBy }: SortOptions,
): LocalProduct[] {
  const scores: { score: Score; sign: 1 | -1 }[] = orderBy.map((entry) => ({
    score: scoreBy(shop, country, entry),
    sign: entry.direction === 'ASC' ? 1 : -1,
  }));
  if (scores.length === 0 && query) {
    scores.push({ score: (product) => relevance(product, query, language), sign: -1 });
  }
  // In a search, the newest product wins among equals, even after an explicit order.
  if (scores.length === 0 || query) scores.push({ score: ({ createdAt }) => createdAt, sign: -1 });
  // The id settles the remaining ties, so the order doesn't depend on the order of the input.
  scores.push({ score: ({ id }) => id, sign: 1 });

  // Computes the keys once for each product, because the sort compares the same product many
  // times.
  const keyed = products.map((product) => ({
    product,
    keys: scores.map(({ score }) => score(product)),
  }));
  keyed.sort((one, other) => {
    for (const [at, { sign }] of scores.entries()) {
      const difference = (one.keys[at] ?? 0) - (other.keys[at] ?? 0);
      if (difference !== 0) return difference * sign;
    }
    return 0;
  });
  return keyed.map(({ product }) => product);
}
