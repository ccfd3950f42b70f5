/*
 * Runs the form schemas through `yupResolver`, as react-hook-form does, and compares the messages
 * by field name. `check` validates the values and hands the nested errors to `messagesIn`, which
 * flattens them to names such as `expirationDate.expirationMonth`. The lookup `t` returns its key,
 * so the tables list message keys and not translated texts. Expiry dates depend on the current
 * month, so the clock is set before each test. The promo schema is checked directly, since its
 * messages reach no form.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import type { FieldError, FieldErrors, FieldValues } from 'react-hook-form';
import type { AnyObject, ObjectSchema } from 'yup';

import type { MessageKey } from '../../i18n/messageKeys';
import {
  buildPromoMessageSchema,
  getAddCreditCardSchema,
  getAddCreditCardStripeSchema,
  getAddressSchema,
  getForgotPasswordSchema,
  getLoginSchema,
  getRegisterSchema,
  getRegisterWithStrongPasswordSchema,
  getSavedFiltersNameSchema,
} from './validationSchemas';

const t = (key: MessageKey) => key;

/**
 * An entry without a text in `message` is a group of nested errors. A nested field that is itself
 * called `message` holds an object and not a string, so its group isn't taken for an error.
 */
const isFieldError = (error: object): error is FieldError =>
  'message' in error && typeof error.message === 'string';

/** Messages by dotted field name, as a form would show them. */
const messagesIn = (errors: FieldErrors, outer = ''): Record<string, string | undefined> =>
  Object.fromEntries(
    Object.entries(errors).flatMap(([name, error]) => {
      // The error type allows undefined entries, and `in` would throw on them.
      if (!error) return [];
      // An error on a group as a whole has its own message and is listed under the group's name,
      // such as `expirationDate`. Otherwise the recursion adds the group's name and a full stop in
      // front of the inner names.
      return isFieldError(error)
        ? [[outer + name, error.message]]
        : Object.entries(messagesIn(error as FieldErrors, `${outer}${name}.`));
    }),
  );

/**
 * Validates as a form would. The resolver collects the errors of all fields in one run but keeps
 * the first for each field, so an expected message also proves the order of the rules. When there
 * are errors, `values` is empty.
 */
const check = async (schema: ObjectSchema<AnyObject>, values: FieldValues) => {
  const options = { fields: {}, shouldUseNativeValidation: false };
  const result = await yupResolver(schema)(values, undefined, options);
  return { values: result.values, messages: messagesIn(result.errors) };
};

/**
 * Both numbers are lengths, and `domain` includes the four characters of `.com`: `mail(63, 20)`
 * has 63 times "a", the at sign, 16 times "b" and `.com`.
 */
const mail = (mailbox: number, domain: number) =>
  `${'a'.repeat(mailbox)}@${'b'.repeat(domain - 4)}.com`;

beforeEach(() => {
  // Months count from 0, so this is noon on 14 February 2026. `advanceTimers` lets the fake clock
  // run on with real time, so that code waiting for a timer doesn't hang.
  jest.useFakeTimers({ now: new Date(2026, 1, 14, 12), advanceTimers: true });
});
afterEach(() => jest.useRealTimers());

// Spaces around the address are trimmed before the rules run, but a space inside remains and is
// refused. The generated addresses show both limits: a mailbox of 64 characters fails with a short
// domain, and a domain of 255 fails with a short mailbox.
test.each<[string | undefined, MessageKey | undefined]>([
  [undefined, 'error.requiredEmail'],
  ['', 'error.requiredEmail'],
  [' ana@mail.com ', undefined],
  ['an a@mail.com', 'error.invalidCharacters'],
  ['aña@mail.com', 'error.invalidCharacters'],
  ['ana', 'error.invalidEmail'],
  [mail(63, 20), undefined],
  [mail(64, 20), 'error.maxEmailLength'],
  [mail(5, 255), 'error.maxEmailLength'],
])('the e-mail address %p reports %p', async (email, message) => {
  const { messages } = await check(getLoginSchema(t), { email, password: 'secret' });
  // Comparing the whole record also proves that the valid password reports nothing.
  expect(messages).toEqual(message ? { email: message } : {});
});

test('the form for a forgotten password needs a valid e-mail address', async () => {
  const { messages } = await check(getForgotPasswordSchema(t), { email: 'ana' });
  expect(messages).toEqual({ email: 'error.invalidEmail' });
});

const login = getLoginSchema(t);
const register = getRegisterSchema(t);
const strong = getRegisterWithStrongPasswordSchema(t);
// Lengths count after trimming, so ` 12345 ` has five characters. `Abcdefgh1!x` meets every strong
// rule but the length, with 11 characters instead of 12. The four after it have 12 characters and
// lack a capital and a symbol, a symbol, a digit, and a small letter, in this order.
test.each<[string, ObjectSchema<AnyObject>, string | undefined, MessageKey | undefined]>([
  ['login', login, undefined, 'error.requiredPassword'],
  ['login', login, ' ', 'error.requiredPassword'],
  ['login', login, ' 12345 ', 'error.minSixCharacters'],
  ['register', register, '', 'error.requiredPassword'],
  ['register', register, '12345', 'error.minSixCharacters'],
  ['strong', strong, '', 'error.requiredPassword'],
  ['strong', strong, 'Abcdefgh1!x', 'error.invalidStrongPassword'],
  ['strong', strong, 'abcdefghijk1', 'error.invalidStrongPassword'],
  ['strong', strong, 'Abcdefghijk1', 'error.invalidStrongPassword'],
  ['strong', strong, 'Abcdefghijk!', 'error.invalidStrongPassword'],
  ['strong', strong, 'ABCDEFGHIJ1!', 'error.invalidStrongPassword'],
  ['strong', strong, 'Abcdefghij1!', undefined],
])('the %s form with the password %p', async (_form, schema, password, message) => {
  // The login schema has no `gender`. Yup lets unknown fields pass, so one set of values serves
  // all three schemas.
  const { messages } = await check(schema, { email: 'ana@mail.com', gender: 'women', password });
  expect(messages).toEqual(message ? { password: message } : {});
});

/**
 * Valid as it stands while the state is optional. The phone number has exactly the seven
 * characters required, so removing one makes it fail.
 */
const address = {
  firstName: ' Zoë ',
  lastName: 'Ruiz',
  address1: 'Calle 1',
  countryCode: 'ES',
  stateCode: '',
  city: 'León',
  postCode: '24001',
  phone: '6001112',
};

test('an address is submitted trimmed, with defaults and with fields that are not in the schema', async () => {
  const { values, messages } = await check(getAddressSchema(t), { ...address, id: 7 });
  expect(messages).toEqual({});
  // The default appears because `defaultShipping` is absent from the input. Yup keeps `id`, which
  // it doesn't know, unless told to strip such fields.
  expect(values).toMatchObject({ firstName: 'Zoë', defaultShipping: false, id: 7 });
});

// Each row overrides some fields of `address`. An empty phone number is also too short, but
// reports the missing value, because that rule comes first. The last row shows that null is
// accepted in the optional fields.
test.each<[FieldValues, Record<string, MessageKey>]>([
  [{ phone: '600111' }, { phone: 'error.pleaseEnterAtLeast7Characters' }],
  [{ phone: '' }, { phone: 'error.requiredField' }],
  [
    { phone: undefined, city: null },
    { phone: 'error.requiredField', city: 'error.requiredField' },
  ],
  [{ firstName: '花子' }, { firstName: 'error.invalidLatinCharacters' }],
  [{ address2: '東京' }, { address2: 'error.invalidLatinCharacters' }],
  [{ stateCode: null, address2: null, defaultShipping: null }, {}],
])('an address with %p reports %p', async (fields, expected) => {
  const { messages } = await check(getAddressSchema(t), { ...address, ...fields });
  expect(messages).toEqual(expected);
});

test('a country with states requires a state', async () => {
  // `address` has an empty `stateCode`, which passes in the tests above and fails only through the
  // second argument.
  const { messages } = await check(getAddressSchema(t, true), address);
  expect(messages).toEqual({ stateCode: 'error.requiredField' });
});

test('a state that can not be submitted yet shows the given error', async () => {
  // The state is filled in and optional here, so the message can only come from the third
  // argument.
  const { messages } = await check(getAddressSchema(t, false, 'error.internalError'), {
    ...address,
    stateCode: 'Ontario',
  });
  expect(messages).toEqual({ stateCode: 'error.internalError' });
});

// A card is still valid in its month of expiry, so 2/26 passes and 01/26 doesn't. A message about
// the date as a whole is expected under `expirationDate`, one about a part under the part's own
// name. A month out of range must report only itself, without a second message about the date.
test.each<[string | undefined, string | undefined, Record<string, MessageKey>]>([
  ['2', '26', {}],
  ['02', '26', {}],
  ['12', '99', {}],
  ['01', '26', { expirationDate: 'error.dateMustNotBeInThePast' }],
  ['a', '27', { expirationDate: 'error.dateMustNotBeInThePast' }],
  ['0', '27', { 'expirationDate.expirationMonth': 'error.invalidMonth' }],
  ['13', '27', { 'expirationDate.expirationMonth': 'error.invalidMonth' }],
  ['123', '27', { 'expirationDate.expirationMonth': 'error.invalidMonth' }],
  ['12', '25', { 'expirationDate.expirationYear': 'error.invalidYear' }],
  [
    undefined,
    '',
    {
      'expirationDate.expirationMonth': 'error.requiredField',
      'expirationDate.expirationYear': 'error.requiredField',
    },
  ],
])('in February 2026 a card that expires in %p/%p reports %p', async (month, year, expected) => {
  const { messages } = await check(getAddCreditCardSchema(t), {
    cardHolderName: 'Ana Ruiz',
    expirationDate: { expirationMonth: month, expirationYear: year },
    paymentMethodParams: { cardNumber: '1', securityCode: '2' },
  });
  expect(messages).toEqual(expected);
});

// A brand passes, while a value equal to one of the error codes reports that code's message.
test.each<[string | null | undefined, MessageKey | undefined]>([
  ['Visa', undefined],
  [null, 'error.requiredField'],
  ['', 'error.requiredField'],
  ['unsupportedAmex', 'addCreditCard.amexErrorForCardDigit'],
  ['invalidDate', 'error.dateMustNotBeInThePast'],
])('the field `stripe` with %p reports %p', async (stripe, message) => {
  const { messages } = await check(getAddCreditCardStripeSchema(t), {
    cardHolderName: 'Ana Ruiz',
    expirationDate: { expirationMonth: '12', expirationYear: '30' },
    stripe,
    paymentMethodParams: { cardType: null },
  });
  expect(messages).toEqual(message ? { stripe: message } : {});
});

// The existing name is `Winter`. The comparison comes after trimming and respects case, so `
// Winter ` is a duplicate and `winter` is a new name.
test.each<[string | null, MessageKey | undefined]>([
  ['', undefined],
  [null, undefined],
  ['🧥 겨울 — Été', undefined],
  ['winter', undefined],
  [' Winter ', 'filters.duplicateName'],
  ['a\tb', 'filters.invalidName'],
  ['Зима', 'filters.invalidName'],
])('the filter name %p reports %p', async (name, message) => {
  const { messages } = await check(getSavedFiltersNameSchema(t, ['Winter']), { name });
  expect(messages).toEqual(message ? { name: message } : {});
});

/**
 * `fr` isn't an object, yet the setting is valid for `en`: only the requested language is checked.
 */
const promo = { enabled: true, translations: { en: { message: 'Free shipping' }, fr: 1 } };
test.each<[unknown, boolean]>([
  [promo, true],
  [{ ...promo, translations: { en: { message: 'A', linkUrls: null } } }, true],
  [{ ...promo, translations: { en: { message: 'A', linkUrls: [''] } } }, false],
  [{ ...promo, enabled: false }, false],
  [{ ...promo, translations: { fr: { message: 'A' } } }, false],
  [{ ...promo, translations: { en: { message: '' } } }, false],
  [undefined, false],
])('the promo message %j is shown: %p', (setting, isShown) => {
  expect(buildPromoMessageSchema('en').isValidSync(setting)).toBe(isShown);
});
