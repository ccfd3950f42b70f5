import type { LocalLanguage, LocalProduct, LocalTexts } from '../data/types';

/** Removes accents and case, so that "Écharpe" and "echarpe" are the same word. */
function simplify(text: string): string {
  return text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .normalize('NFC')
    .toLowerCase();
}

const words = (text: string) =>
  simplify(text)
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);

const isSpaced = (word: string) => /^[\p{Script=Latin}\p{N}]+$/u.test(word);

/**
 * Whether each word of the query begins a word of the text. Japanese and Chinese have no spaces, so a word in
 * a script other than Latin may be anywhere in the text.
 */
export function matchesText(text: string, query: string): boolean {
  const known = words(text);
  const typed = words(query);
  return (
    typed.length > 0 &&
    typed.every((word) =>
      known.some((one) => (isSpaced(word) ? one.startsWith(word) : one.includes(word))),
    )
  );
}

export function matchesName(name: LocalTexts, query: string, language: LocalLanguage): boolean {
  return matchesText(name.en, query) || (language !== 'en' && matchesText(name[language], query));
}

const searchTexts = new WeakMap<LocalProduct, Map<LocalLanguage, string>>();

function searchText(product: LocalProduct, language: LocalLanguage): string {
  const texts = searchTexts.get(product) ?? new Map<LocalLanguage, string>();
  searchTexts.set(product, texts);
  const known = texts.get(language);
  if (known !== undefined) return known;
  const text = [
    product.brand.name,
    product.name.en,
    product.name[language],
    ...product.categoryPath.flatMap(({ name }) => [name.en, name[language]]),
    product.code,
  ].join(' ');
  texts.set(language, text);
  return text;
}

export function matchesProduct(
  product: LocalProduct,
  query: string,
  language: LocalLanguage,
): boolean {
  return matchesText(searchText(product, language), query);
}

/**
 * How well a product matches a search. A match in its brand counts most, then one in its name, then any
 * other.
 */
export function relevance(product: LocalProduct, query: string, language: LocalLanguage): number {
  if (matchesText(product.brand.name, query)) return 3;
  return matchesName(product.name, query, language) ? 2 : 1;
}

/** The similarity of two names, from 0 to 1, by the pairs of letters that they share. */
export function similarity(one: string, other: string): number {
  const pairs = (text: string) => {
    const letters = simplify(text).replace(/[^\p{L}\p{N}]/gu, '');
    return new Set(
      Array.from({ length: Math.max(0, letters.length - 1) }, (_, at) => letters.slice(at, at + 2)),
    );
  };
  const [first, second] = [pairs(one), pairs(other)];
  const shared = [...first].filter((pair) => second.has(pair)).length;
  return first.size + second.size === 0 ? 0 : (2 * shared) / (first.size + second.size);
}
