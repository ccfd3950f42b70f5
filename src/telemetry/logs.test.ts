import { record } from '../platform/record';
import { errorForLog, errorToText } from './errorText';
import { ELogsPhase } from './logNames';
import { logDDError, logDDInfo } from './logs';
import { maskText, maskAnswer, maskValues, obfuscateFields } from './masking';

const device = { device_id: expect.any(String), app_state: expect.anything() };
const hidden = '~~~~~';

beforeEach(() => record.clear());

test('a log carries the device and its details, without personal data', () => {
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

test('without details, the device alone', () => {
  logDDInfo('Started');
  expect(record.of('monitoring.log')).toStrictEqual([['info', 'Started', device]]);
});

test('records that hold themselves or refuse to be read are still logged', () => {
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
    'whole keys in any letter case',
    { EMAIL: 'x', emailAddress: 'y' },
    { EMAIL: hidden, emailAddress: 'y' },
  ],
  ['nothing where nothing is', { phone: null }, { phone: null }],
  [
    'secrets at any depth',
    { a: [{ cartToken: 't', password: 'p' }] },
    { a: [{ cartToken: hidden, password: hidden }] },
  ],
  [
    'payment records whole',
    { input: { creditCard: { cvv: 1 }, stripe: { id: 'pm' }, hpci: ['x'] } },
    { input: { creditCard: hidden, stripe: hidden, hpci: hidden } },
  ],
  ['not the entries of a list', { phone: ['1'] }, { phone: ['1'] }],
  [
    'an e-mail address within a text',
    { note: 'Ask a.b+c@shop.example, please' },
    { note: `Ask ${hidden}, please` },
  ],
])('hides %s', (_title, value, expected) => {
  expect(maskValues(value)).toEqual(expected);
});

test('an answer that quotes its request is told without the quoted values', () => {
  const request = { firstName: 'Anna', address1: 'Annapolis Road 5', city: 'Oslo' };
  const answer = { message: 'Annapolis Road 5 in Oslo is no address of Anna' };
  expect(maskAnswer(answer, request)).toEqual({
    message: `${hidden} in Oslo is no address of ${hidden}`,
  });
});

test("a text in a log doesn't repeat a session's token", () => {
  const token = 'eyJhbGciOiJub25lIn0.eyJleHAiOjE1Nzc4MzY4MDB9.';
  expect(errorToText(new Error(`Token ${token} has expired`))).toBe(
    `Error: Token ${hidden} has expired: {}`,
  );
});

test('a link in a log names neither the customer nor the token that sets a password', () => {
  const page = 'https://shop.example/en-ca';
  expect(maskText(`${page}/men?email=a.b%40c.example&utm_source=mail`)).toBe(
    `${page}/men?email=${hidden}&utm_source=mail`,
  );
  expect(maskText(`${page}/account/reset-password/t1?email=a@b.example`)).toBe(
    `${page}/account/reset-password/${hidden}?email=${hidden}`,
  );
});

test('hides only what is asked for', () => {
  expect(obfuscateFields({ Name: 'x', email: 'y' }, ['name'])).toEqual({
    Name: hidden,
    email: 'y',
  });
});

test('an error as text holds its masked fields', () => {
  const error = Object.assign(new TypeError('No address'), { status: 400, email: 'a@b.example' });
  const text = 'TypeError: No address: {"status":400,"email":"~~~~~"}';
  expect(errorToText(error)).toBe(text);
  expect(errorForLog(error)).toEqual({ status: 400, email: hidden, error_string: text });
  expect(errorToText('offline')).toBe('offline: "offline"');
});
