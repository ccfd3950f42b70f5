import { externalUrl } from '../externalUrl';

const whatThePageLoads =
  /(<(?:script|iframe|img|link)\b[^>]*?\s(?:src|href)=["'])(https?:\/\/[^"']+)/gi;
const firstPlaces = [/<head\b[^>]*>/i, /<html\b[^>]*>/i, /<!doctype[^>]*>/i];

const asAttribute = (text: string) => text.replaceAll('&', '&amp;').replaceAll('"', '&quot;');

/** Prepares a page's HTML for an iframe. Its first script calls the iframe element's `connect(window)`. */
export function toFramedText(text: string, address: string): string {
  const start = `<base href="${asAttribute(address)}"><script>frameElement.connect(window)</script>`;
  const page = text.replace(
    whatThePageLoads,
    (_, before: string, loaded: string) => before + externalUrl(loaded),
  );
  const place = firstPlaces.find((one) => one.test(page));
  return place ? page.replace(place, (found) => found + start) : start + page;
}
