import { readAlipayReturn } from './alipayReturn';

test.each([
  [
    'https://www.korvel.example/checkout/confirm/alipay?uuid=1&mac2=a%2Bb',
    { uuid: '1', mac2: 'a+b' },
  ],
  ['https://korvel.example/checkout/confirm/alipay/done', {}],
  ['https://www.korvel.example/checkout/alipay?uuid=1', undefined],
  ['https://evilkorvel.example/checkout/confirm/alipay?uuid=1', undefined],
  ['https://alipay.example/?next=korvel.example/checkout/confirm/alipay', undefined],
  ['https://evil.example/korvel.example/checkout/confirm/alipay', undefined],
  ['checkout/confirm/alipay', undefined],
])('%s', (address, expected) => {
  expect(readAlipayReturn(address)).toEqual(expected);
});
