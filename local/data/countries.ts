/*
 * Builds the shop's countries, each with its name in each language, its currency and its size
 * system. createCountries walks the codes and asks currencyOf for the currency, which combines the
 * two currency tables. createPrices uses the exported currencies to price each product, so the
 * currency code of a country is also a key of product.prices.
 */
import { inEachLanguage } from './texts';
import type { LocalCountry, LocalCurrency } from './types';

const CODES = `ad ae ag al am ar at au aw az ba bb bd be bg bh bm bn bo br bs bw by bz ca ch cl cn co cr cw cy cz
de dk dm do dz ec ee eg es fi fj fo fr gb gd ge gg gh gi gl gr gt gy hk hn hr hu id ie il im in is it je jm jo jp
ke kh kr kw ky kz la lb lc li lk lt lu lv ma mc md me mg mk mn mo mt mu mv mx my mz na ng ni nl no np nz om pa pe
ph pk pl pr ps pt py qa ro rs rw sa se sg si sk sm sn sr sv th tn tr tt tw tz ua ug us uy uz va vc vn za zm`;

/** "USE" means US dollars, in countries whose own currency the shop doesn't accept. */
const CURRENCIES: Record<string, LocalCurrency> = {
  USD: { code: 'USD', format: '$%s', rate: 1, step: 5 },
  USE: { code: 'USE', format: '$%s', rate: 1, step: 5 },
  CAD: { code: 'CAD', format: '$%s', rate: 1.36, step: 5 },
  EUR: { code: 'EUR', format: '€%s', rate: 0.98, step: 5 },
  GBP: { code: 'GBP', format: '£%s', rate: 0.84, step: 5 },
  JPY: { code: 'JPY', format: '¥%s', rate: 148, step: 100 },
  KRW: { code: 'KRW', format: '₩%s', rate: 1340, step: 1000 },
  CNY: { code: 'CNY', format: '¥%s', rate: 7.2, step: 10 },
  HKD: { code: 'HKD', format: 'HK$%s', rate: 7.8, step: 10 },
  AUD: { code: 'AUD', format: '$%s', rate: 1.52, step: 5 },
};

/**
 * Codes are in lower case and separated by a single space, because currencyOf splits on exactly
 * that. A country that is in no list pays in USE.
 */
const COUNTRIES_OF_CURRENCY: Record<string, string> = {
  USD: 'us pr',
  CAD: 'ca',
  EUR: 'ad at be cy de ee es fi fr gr hr ie it lt lu lv mc me mt nl pt si sk sm va',
  GBP: 'gb gg im je',
  JPY: 'jp',
  KRW: 'kr',
  CNY: 'cn',
  HKD: 'hk mo',
  AUD: 'au',
};

/**
 * createCountries gives 'EU' to countries that aren't listed here.
 */
const SIZE_SYSTEMS: Record<string, string> = {
  us: 'US',
  ca: 'US',
  pr: 'US',
  gb: 'UK',
  ie: 'UK',
  au: 'UK',
  jp: 'JP',
};

function currencyOf(country: string): LocalCurrency {
  // For 'mo' this finds HKD. For 'se' it finds nothing, so code is undefined and the next line
  // takes USE.
  const code = Object.keys(COUNTRIES_OF_CURRENCY).find((currency) =>
    COUNTRIES_OF_CURRENCY[currency]?.split(' ').includes(country),
  );
  const currency = CURRENCIES[code ?? 'USE'];
  if (!currency) throw new Error(`No currency for ${country}`);
  return currency;
}

export function createCountries(): LocalCountry[] {
  // The formatters are created once for each language, before the loop, and then shared by all
  // countries.
  const names = inEachLanguage((language) => new Intl.DisplayNames(language, { type: 'region' }));
  return CODES.split(/\s+/).map((code) => ({
    code,
    name: inEachLanguage((language) => names[language].of(code.toUpperCase()) ?? code),
    currency: currencyOf(code),
    sizeSystem: SIZE_SYSTEMS[code] ?? 'EU',
  }));
}

export const currencies: readonly LocalCurrency[] = Object.values(CURRENCIES);
