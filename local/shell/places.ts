import type {
  AddressComponent,
  MatchedRange,
  PlacePrediction,
} from '../../src/platform/googlePlacesBridge/contract';

/**
 * Country|unit|number|street|town|state|county|postal code. British places have a locality and a postal town,
 * such as "Camden>London", and their nation as the state. The state "Northern Reach" is invented, so no list
 * of states contains it.
 */
const PLACES = [
  'ca||1250|Rue Sainte-Catherine Ouest|Montréal|Quebec||H3G 1P1',
  'ca|4|1250|Rue Sherbrooke Ouest|Montréal|Quebec||H3G 1H6',
  'ca|Suite B|77|King Street West|Toronto|Ontario||M5K 1A1',
  'ca||12|Harbour Road|Port Lumen|Northern Reach||X1X 1X1',
  'ca||12|Main Street|Halifax|Nova Scotia||B3A 1A5',
  'us|3B|12|Main Street|Burlington|Vermont||05401',
  'us||350|Mercer Street|New York|New York||10012',
  'us||12|Harbor Drive|San Diego|California||92101',
  'gb||221|Marlow Street|Camden>London|England|Greater London|NW1 6XE',
  'gb|7|14|Harbour Road|Leith>Edinburgh|Scotland|City of Edinburgh|EH6 6QQ',
  'gb||3|High Street|Didsbury>Manchester|England|Greater Manchester|M20 2AA',
  'fr||8|Rue de la Paix|Paris|Île-de-France||75002',
  'fr||25|Quai des Célestins|Lyon|Auvergne-Rhône-Alpes||69002',
  'jp||2-11|Minami-Aoyama|Minato|Tokyo||107-0062',
  'jp|501|3-4|Kawaramachi|Kyoto|Kyoto||604-8005',
  'kr||45|Dosan-daero|Seoul|||06036',
  'kr|1203|12|Haeundaehaebyeon-ro|Busan|||48099',
];

const COUNTRY_NAMES: Record<string, string> = {
  ca: 'Canada',
  us: 'United States',
  gb: 'United Kingdom',
  fr: 'France',
  jp: 'Japan',
  kr: 'South Korea',
};

function readPlace(row: string, position: number) {
  const [country = '', unit, number, street, towns = '', state, county, postCode] = row.split('|');
  const [town, postalTown] = towns.split('>');
  const components = [
    { longName: unit, types: ['subpremise'] },
    { longName: number, types: ['street_number'] },
    { longName: street, types: ['route'] },
    { longName: town, types: ['locality', 'political'] },
    { longName: postalTown, types: ['postal_town'] },
    { longName: county, types: ['administrative_area_level_2', 'political'] },
    { longName: state, types: ['administrative_area_level_1', 'political'] },
    { longName: COUNTRY_NAMES[country], types: ['country', 'political'] },
    { longName: postCode, types: ['postal_code'] },
  ].flatMap(({ longName, types }): AddressComponent[] => (longName ? [{ longName, types }] : []));
  const line = [number, street].filter(Boolean).join(' ');
  const text = [line, postalTown ?? town, COUNTRY_NAMES[country]].join(', ');
  return { placeId: `${country}-${position}`, country, text, components };
}

const places = PLACES.map(readPlace);

const plain = (text: string) =>
  // Removes accents letter by letter, so that positions stay the same.
  [...text.toLowerCase()].map((letter) => letter.normalize('NFD')[0]).join('');

/** The positions where the words of the query begin words of the text. Undefined if a word isn't found. */
function matchWords(text: string, query: string): MatchedRange[] | undefined {
  const ranges = plain(query)
    .split(/[\s,]+/)
    .filter(Boolean)
    .map((word) => ({ start: ` ${plain(text)}`.search(wordStart(word)), length: word.length }));
  return ranges.length > 0 && ranges.every(({ start }) => start >= 0)
    ? ranges.map(({ start, length }) => ({ start, end: start + length - 1 }))
    : undefined;
}

const wordStart = (word: string) =>
  new RegExp(`[\\s,-]${word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}`);

export const predictPlaces = (query: string, countries: readonly string[]): PlacePrediction[] =>
  places
    .filter(({ country }) => countries.some((code) => code.toLowerCase() === country))
    .flatMap(({ placeId, text }) => {
      const matchedRanges = matchWords(text, query);
      return matchedRanges ? [{ placeId, predictionText: text, matchedRanges }] : [];
    })
    .slice(0, 5);

export const describePlace = (placeId: string): AddressComponent[] | undefined =>
  places.find((place) => place.placeId === placeId)?.components;
