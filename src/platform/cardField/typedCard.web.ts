import { clock } from '../clock.web';
import type { CardDetails, CardPartState } from './contract';

export type TypedCard = { number: string; expiry: string; code: string };

const brands = [
  { brand: 'Visa', start: /^4/ },
  { brand: 'MasterCard', start: /^(?:5[1-5]|2[2-7])/ },
  { brand: 'AmericanExpress', start: /^3[47]/, digits: 15, codeDigits: 4 },
  { brand: 'DinersClub', start: /^3[068]/, digits: 14 },
  { brand: 'JCB', start: /^35/ },
  { brand: 'UnionPay', start: /^62/ },
  { brand: 'Discover', start: /^6/ },
];
const unknown = { brand: 'Unknown', digits: 16, codeDigits: 3 };

/** Checks a card's number with the Luhn algorithm. */
function hasValidCheckDigit(digits: string) {
  const sum = [...digits].reverse().reduce((total, digit, at) => {
    const value = at % 2 === 0 ? Number(digit) : Number(digit) * 2;
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
}

function checkExpiry(digits: string): CardPartState {
  const month = Number(digits.slice(0, 2));
  if (digits.length >= 2 && (month < 1 || month > 12)) return 'Invalid';
  if (digits.length < 4) return 'Incomplete';
  const firstDayAfter = new Date(2000 + Number(digits.slice(2)), month).getTime();
  return firstDayAfter > clock.now() ? 'Valid' : 'Invalid';
}

/** Returns what the provider's field would report about this card. */
export function describeCard({ number, expiry, code }: TypedCard): CardDetails {
  const known = brands.find(({ start }) => start.test(number));
  const { brand, digits, codeDigits } = { ...unknown, ...known };
  const checkNumber = (): CardPartState => {
    if (number.length >= 2 && !known) return 'Invalid';
    if (number.length < digits) return 'Incomplete';
    return hasValidCheckDigit(number) ? 'Valid' : 'Invalid';
  };
  return {
    brand,
    last4: number.slice(-4),
    expiryMonth: expiry.slice(0, 2),
    expiryYear: expiry.slice(2),
    validNumber: checkNumber(),
    validExpiryDate: checkExpiry(expiry),
    validCVC: code.length < codeDigits ? 'Incomplete' : 'Valid',
  };
}

let typed: TypedCard | undefined;

/** The card in the field. Only the fakes of the provider's field and client may read it. */
export const typedCard = {
  read: () => typed,
  write(card: TypedCard | undefined) {
    typed = card;
  },
};
