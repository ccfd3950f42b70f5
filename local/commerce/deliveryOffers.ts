import { DAY } from '../data/clock';
import type { LocalCountry } from '../data/types';
import { formatMoney, fromDollars } from './money';
import { dateIn, textIn } from './texts';

type Method = {
  methodKeyName: string;
  /** Written as "English|French|Japanese|Korean|Chinese". */
  name: string;
  price: number;
  days: [number, number];
};

/** The first method applies until the customer chooses one. */
export function deliveryOffers({ code, currency }: LocalCountry): [Method, Method] {
  const isNear = code === 'us' || code === 'ca';
  return [
    {
      methodKeyName: 'standard',
      name: 'Standard Shipping|Livraison standard|通常配送|일반 배송|标准配送',
      price: isNear ? 0 : fromDollars(20, currency),
      days: isNear ? [3, 5] : [5, 9],
    },
    {
      methodKeyName: 'express',
      name: 'Express Shipping|Livraison express|お急ぎ便|특급 배송|特快配送',
      price: fromDollars(25, currency),
      days: isNear ? [1, 2] : [2, 4],
    },
  ];
}

export function toDeliveryOffer(
  { methodKeyName, name, price, days: [first, last] }: Method,
  { currency }: LocalCountry,
  languageCode: string,
  now: number,
) {
  const priceFormatted =
    price === 0
      ? textIn(languageCode, 'Free|Gratuit|無料|무료|免费')
      : formatMoney(price, currency);
  const lower = now + first * DAY;
  const upper = now + last * DAY;
  const title = textIn(languageCode, name);
  const dates = `${dateIn(languageCode, lower, 'short')} – ${dateIn(languageCode, upper, 'short')}`;
  return {
    methodKeyName,
    name: title,
    price,
    priceFormatted,
    minShipTime: String(first),
    maxShipTime: String(last),
    deliveryPromiseLower: new Date(lower).toISOString(),
    deliveryPromiseUpper: new Date(upper).toISOString(),
    formattedLine1: title,
    formattedLine2: dates,
    formattedLine3: priceFormatted,
    formattedSelectedLine1: `${title} (${priceFormatted})`,
    formattedSelectedLine2: dates,
    formattedSelectedLine3: null,
  };
}
