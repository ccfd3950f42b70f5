import { parseReturnUrl } from '../webView/returnUrl';
import { paypalReturnUrl } from './paypalReturn';

const read = (address: string, begun: Parameters<typeof paypalReturnUrl>[0]) =>
  parseReturnUrl(address, paypalReturnUrl(begun));

const page = 'https://www.korvel.example/checkout/paywithpaypal';
const payment = { ppxToken: 'EC-1', orderUuid: 'order-1' };
const paid = { success: true, token: 'EC-1', uuid: 'order-1', PayerID: 'P9' };

test.each([
  ['success=true&PayerID=P9', payment, paid],
  ['success=true&PayerID=P9&token=other&uuid=other', payment, paid],
  ['success=true&PayerID=P9&token=EC-1&uuid=order-1', { ppxToken: '', orderUuid: null }, paid],
  ['success=false', payment, { ...paid, success: false, PayerID: undefined }],
  ['success=TRUE&PayerID=', payment, { ...paid, success: false, PayerID: undefined }],
  ['success=true&token=EC-1', {}, undefined],
])('?%s for the payment %j', (query, begun, expected) => {
  expect(read(`${page}?${query}`, begun)).toEqual(expected);
});

test.each([
  `${page}/?success=true`,
  'https://www.korvel.example/checkout',
  'https://korvel.example/checkout/paywithpaypal',
  'https://pages.www.korvel.example/checkout/paywithpaypal',
  'https://www.korvel.example:8443/checkout/paywithpaypal',
  'http://www.korvel.example/checkout/paywithpaypal',
  'https://qa.korvel.example.evil.example/checkout/paywithpaypal',
  'https://www.korvel.example@evil.example/checkout/paywithpaypal',
  'about:blank',
  '/checkout/paywithpaypal',
])('%s isn’t PayPal’s return URL', (address) => {
  expect(read(address, payment)).toBeUndefined();
});
