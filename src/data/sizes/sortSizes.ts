/** The size name of products that come in one size only. */
export const UNI_SIZE = 'UNI';

/** The size's name for customers. Undefined if the product comes in one size only. */
export const getShownSize = (name: string | null | undefined): string | undefined =>
  name && name !== UNI_SIZE ? name : undefined;

type SizeItem = { title: string };
type Order = (a: string, b: string) => number;

const ascending: Order = (a, b) => (a < b ? -1 : a > b ? 1 : 0);
const descending: Order = (a, b) => ascending(b, a);

const leadingNumber = (title: string) => {
  const number = /^\d+(\.\d+)?/.exec(title);
  return number ? Number(number[0]) : Infinity;
};
const byLeadingNumber: Order = (a, b) => {
  const [first, second] = [leadingNumber(a), leadingNumber(b)];
  // If neither title has a number, both are Infinity, and their difference would be NaN.
  return first === second ? 0 : first - second;
};

/**
 * Patterns of size names, in the order in which sizes are listed. The first pattern that matches a name
 * counts.
 */
const buckets: readonly { shape: RegExp; order?: Order }[] = [
  { shape: /^UNI$/ },
  { shape: /^ONE SIZE$/ },
  { shape: /^[XS/]+S$/i, order: descending },
  { shape: /^[S/]+[XS]$/i },
  { shape: /^S$/i },
  { shape: /^S\/M$/i },
  { shape: /^M\/S$/i },
  { shape: /^[M/]+L?$/i },
  { shape: /^L\/M$/i },
  { shape: /^L$/i },
  { shape: /^L[/XL]+$/i },
  { shape: /^XL\/L$/i },
  { shape: /^[X/L]+[XL]+$/i },
  { shape: /^[2-6]{2}[A-D]+$/i },
  { shape: /^0{2,}$/ },
  { shape: /^[\d.,]+$/, order: byLeadingNumber },
  { shape: /^\d+\/\d+$/ },
  { shape: /^\d+-\d+$/ },
  { shape: /^\d+\/\d+M$/ },
  { shape: /^\d+-\d+\s?M$/ },
  { shape: /^\d+A$/ },
  { shape: /^\d+M$/ },
  { shape: /^\d+T-\d+T$/ },
  { shape: /^\d+T$/ },
  { shape: /^/ },
];

/** Sorts the options of the size filter. Returns a new list. */
export function sortSizes<Item extends SizeItem>(items: readonly Item[]): Item[] {
  const sorted = buckets.map((): Item[] => []);
  for (const item of items) {
    sorted[buckets.findIndex(({ shape }) => shape.test(item.title))]?.push(item);
  }
  return sorted.flatMap((bucket, index) => {
    const order = buckets[index]?.order ?? ascending;
    return bucket.sort((a, b) => order(a.title, b.title));
  });
}
