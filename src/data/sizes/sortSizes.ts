/** The name of the one size of a one-size product. */
export const UNI_SIZE = 'UNI';

/** A size's name for customers: the one size of a one-size product has none. */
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
  // Two titles without a number are equal; subtracting their infinities would say nothing.
  return first === second ? 0 : first - second;
};

/** Shapes of size names in the order of sizes; a name belongs to the first shape that it has. */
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

/** The options of the size filter in the order of sizes; a new list of the same items. */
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
