import { record } from '../../platform/record';
import { errorForLog, errorToText } from './errorText';
import { ELogsPhase } from './logNames';
import { logDDError, logDDInfo } from './logs';
import { maskText, maskAndRemember, maskValues, obfuscateFields } from './masking';

const device = { device_id: expect.any(String), app_state: expect.anything() };
const hidden = '~~~~~';

beforeEach(() => record.clear());

test('a log contains the device and the details, with personal data masked', () => {
  const extra = {
    email: 'a@b.example',
    count: 2,
    order: { address: { city: 'Oslo', address1: 'x' } },
  };
  logDDInfo('Moved', { phase: ELogsPhase.CART, phone: 5551234, extra });
  expect(record.of('monitoring.log')).toEqual([
    [
      'info',
      'Moved',
      {
        ...device,
        phase: 'cart',
        phone: hidden,
        extra: { email: hidden, count: 2, order: { address: { city: 'Oslo', address1: hidden } } },
      },
    ],
  ]);
  expect(extra.email).toBe('a@b.example');
});

test('a log without details contains only the device', () => {
  logDDInfo('Started');
  expect(record.of('monitoring.log')).toStrictEqual([['info', 'Started', device]]);
});

test("circular and unreadable objects don't prevent a log", () => {
  const loop: Record<string, unknown> = { email: 'a@b.example' };
  loop.self = loop;
  const secretive = {
    get detail(): string {
      throw new Error('Not for you');
    },
  };
  logDDError('Loop', { extra: loop });
  logDDError('Secretive', { extra: secretive });
  expect(record.of('monitoring.log')).toEqual([
    ['error', 'Loop', { ...device, extra: { email: hidden, self: '[circular]' } }],
    ['error', 'Secretive', device],
  ]);
  expect(errorToText(loop)).not.toContain('a@b.example');
  expect(() => errorForLog(secretive)).not.toThrow();
});

test.each([
  [
    'fields by their full name, in any letter case',
    { EMAIL: 'x', emailAddress: 'y' },
    { EMAIL: hidden, emailAddress: 'y' },
  ],
  ['no empty value', { phone: null }, { phone: null }],
  [
    'secrets at any depth',
    { a: [{ cartToken: 't', password: 'p' }] },
    { a: [{ cartToken: hidden, password: hidden }] },
  ],
  [
    'payment objects as a whole',
    { input: { creditCard: { cvv: 1 }, stripe: { id: 'pm' }, hpci: ['x'] } },
    { input: { creditCard: hidden, stripe: hidden, hpci: hidden } },
  ],
  [
    'the parameters that a payment page returns',
    { worldpayParams: { mac2: 'm' }, paypalParams: { payerId: 'p' }, path: 'worldpayParams' },
    { worldpayParams: hidden, paypalParams: hidden, path: 'worldpayParams' },
  ],
  ['no entries of a list', { phone: ['1'] }, { phone: ['1'] }],
  [
    "a customer's own words",
    { comment: 'Call me', translatedReasonText: 'Call me', city: 'Oslo' },
    { comment: hidden, translatedReasonText: hidden, city: 'Oslo' },
  ],
  [
    'an e-mail address within a text',
    { note: 'Ask a.b+c@shop.example, please' },
    { note: `Ask ${hidden}, please` },
  ],
])('hides %s', (_title, value, expected) => {
  expect(maskValues(value)).toEqual(expected);
});

test('if a response quotes the request, the quoted personal data is masked', () => {
  const request = { firstName: 'Anna', address1: 'Annapolis Road 5', city: 'Oslo' };
  const answer = { message: 'Annapolis Road 5 in Oslo is no address of Anna' };
  expect(maskAndRemember(answer, request)).toEqual({
    message: `${hidden} in Oslo is no address of ${hidden}`,
  });
  // Later logs hide the values of the request, too.
  expect(errorToText(new Error('ANNA was refused'))).toBe(`Error: ${hidden} was refused: {}`);
});

test('a session token in a text is masked', () => {
  const token = 'eyJhbGciOiJub25lIn0.eyJleHAiOjE1Nzc4MzY4MDB9.';
  expect(errorToText(new Error(`Token ${token} has expired`))).toBe(
    `Error: Token ${hidden} has expired: {}`,
  );
});

test('e-mail addresses and password-reset tokens in URLs are masked', () => {
  const page = 'https://shop.example/en-ca';
  expect(maskText(`${page}/men?email=a.b%40c.example&utm_source=mail`)).toBe(
    `${page}/men?email=${hidden}&utm_source=mail`,
  );
  expect(maskText(`${page}/account/reset-password/t1?email=a@b.example`)).toBe(
    `${page}/account/reset-password/${hidden}?email=${hidden}`,
  );
});

const reset = 'https://www.korvel.example/fr-ca/compte/reinitialiser-mot-de-passe/S3CRET%2Bx';
const returns = [
  'https://www.korvel.example/checkout/paywithpaypal?success=true&token=S3CRET&PayerID=S3CRET',
  'https://www.korvel.example/checkout/confirm/alipay?outcome=S3CRET&orderKey=a^S3CRET&mac2=S3CRET',
  'korvel://safepay/?payment_intent_client_secret=S3CRET&redirect_status=S3CRET',
];
const encoded = (link: string) =>
  `https://click.example/?u=${encodeURIComponent(link)}&utm_source=mail`;

test.each([
  ...[reset, ...returns].flatMap((link) => [link, encoded(link), encoded(encoded(link))]),
  `${reset}/S3CRET?utm_source=mail`,
  encoded('https://www.korvel.example/en-ca/account/login?token=S3CRET/S3CRET%3D'),
  'https://other.example/back?paymentStatus=OK&mac2=S3CRET',
  '/en-ca/account/login#access_token=S3CRET',
  encoded('/fr-ca/compte/nouveau/S3CRET'),
  '/en-ca/%61ccount/reset%2Dpassword/S3CRET',
  encoded('/en-ca/reset%2Dpassword/S3CRET'),
  JSON.stringify({ url: reset }).replaceAll('/', '\\/'),
  encoded('?session=eyJhbGciOiJub25lIn0.eyJleHAiOjE1Nzc4MzY4MDB9.S3CRET'),
  'got invalid value { payerId: "S3CRET" } at {"paypalParams":{"token":"S3CRET"}}',
  JSON.stringify(JSON.stringify({ mac2: 'S3CRET' })),
])('the secret is masked in %s', (text) => {
  const masked = maskText(`Can't open ${text} now`);
  expect(masked).not.toContain('S3CRET');
  expect(masked).toMatch(/^Can't open .*~~~~~.* now$/);
  expect(maskText(masked)).toBe(masked);
});

test.each([
  'https://www.korvel.example/en-ca/men/sale?utm_source=mail&gclid=g#top',
  'https://click.example/?u=https%3A%2F%2Fwww.korvel.example%2Fen-ca%2Fmen%3Fclickref%3Dc1',
  'Unexpected token < in JSON at position 0',
  '/en-ca/checkout',
])('nothing is masked in %s', (text) => expect(maskText(text)).toBe(text));

test('`obfuscateFields` masks only the given fields', () => {
  expect(obfuscateFields({ Name: 'x', email: 'y' }, ['name'])).toEqual({
    Name: hidden,
    email: 'y',
  });
});

test('an error as text contains its fields, with personal data masked', () => {
  const error = Object.assign(new TypeError('No address'), { status: 400, email: 'a@b.example' });
  const text = 'TypeError: No address: {"status":400,"email":"~~~~~"}';
  expect(errorToText(error)).toBe(text);
  expect(errorForLog(error)).toEqual({ status: 400, email: hidden, error_string: text });
  expect(errorToText('offline')).toBe('offline: "offline"');
});
