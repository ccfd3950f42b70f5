/*
 * Answers requests for instalment messages with JSON nodes: a sentence with the amount of one
 * payment, a logo and a link. The logo's node points back to this host, which serves the SVG
 * itself. Other paths get the ordinary page.
 */
import { formatMoney } from '../commerce/money';
import { findCountry } from '../data/prices';
import { ordinaryPage } from './ordinaryPage';
import type { WebHost } from './webContent';

const HOST = 'https://messaging.korvel.example';

const SENTENCES: Record<string, { text: (part: string) => string; label: string }> = {
  en: { text: (part) => `4 interest-free payments of ${part} with`, label: 'Learn more' },
  fr: { text: (part) => `4 paiements sans frais de ${part} avec`, label: 'En savoir plus' },
};

const LOGO = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 76 18">
<rect width="76" height="18" rx="9" fill="#ffb3c7"/>
<text x="38" y="13" font-family="Helvetica, Arial, sans-serif" font-size="12" font-weight="700" text-anchor="middle">Klarna</text>
</svg>`;

/** Klarna's messages about paying an order in instalments. */
export const klarnaMessages: WebHost = (request, state) => {
  const { pathname, searchParams } = request.url;
  if (pathname === '/logo.svg') return { type: 'image/svg+xml', body: LOGO };
  if (pathname !== '/v1/messages') return ordinaryPage(request, state);

  // "en-CA" gives "en" for the sentence and "CA" for the currency. Without a locale no sentence is
  // found, so the answer is undefined.
  const [language = '', country = ''] = searchParams.get('locale')?.split('-') ?? [];
  const sentence = SENTENCES[language];
  const amount = Number(searchParams.get('purchase_amount'));
  // A missing, zero or unreadable amount is falsy and ends here as well.
  if (!sentence || !amount || !searchParams.get('client_id')) return undefined;
  // One of four payments, with the amount read as hundredths: 10000 / 400 = 25.
  const part = formatMoney(amount / 400, findCountry(state.shop, country).currency);
  const nodes = [
    { name: 'TEXT_MAIN', value: sentence.text(part) },
    { name: 'KLARNA_LOGO', url: `${HOST}/logo.svg` },
    { name: 'ACTION_LEARN_MORE', url: `${HOST}/learn-more`, label: sentence.label },
  ];
  return { type: 'application/json', body: JSON.stringify({ content: { nodes } }) };
};
