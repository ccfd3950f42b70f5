/*
 * Builds the Yup schemas of the app's forms from small field builders. Each builder takes the
 * lookup `t` and resolves its messages at once, while the schema is built. Trimming is a transform
 * and runs before the rules, so a text of spaces counts as empty and the submitted values are
 * trimmed too. The two credit card schemas share the expiry date and differ in how they receive
 * the card: as number and security code, or as one `stripe` field. The promo schema stands apart,
 * as it checks a remote setting in strict mode, without converting values.
 */
import { array, boolean, object, string } from 'yup';

import type { MessageKey } from '../../i18n/messageKeys';
import {
  emailRegex,
  latinRegex,
  savedFilterNameRegex,
  validateEmailLength,
} from './characterPatterns';
import {
  validateFutureTwoDigitsDates,
  validateTwoDigitsMonth,
  validateTwoDigitsYear,
} from './cardExpiry';
import { EAddCreditCardStripeErrors, type EAddressField } from './fieldNames';

/** Returns a text in the current language. Schemas keep these texts, so a new language needs a new schema. */
type Lookup = (key: MessageKey) => string;

// A field shows the first rule that fails, so the order of the rules matters. Optional fields are `nullable`:
// otherwise Yup would refuse null with an English message of its own.

const emailField = (t: Lookup) =>
  string()
    .trim()
    .required(t('error.requiredEmail'))
    .test('test-email-lenght', t('error.maxEmailLength'), validateEmailLength)
    .matches(emailRegex, t('error.invalidCharacters'))
    .email(t('error.invalidEmail'));

/**
 * Login and both registration forms share this field, so they trim a password in the same way. If
 * only one of them trimmed, a password registered with a space at its end would no longer match at
 * login.
 */
const passwordField = (t: Lookup) => string().trim().required(t('error.requiredPassword'));

/**
 * The minimum applies to the trimmed text: ` 12345 ` counts as five characters and fails.
 */
const shortPasswordField = (t: Lookup) => passwordField(t).min(6, t('error.minSixCharacters'));

/**
 * Checks that a choice was made, not which one.
 */
const genderField = (t: Lookup) => string().required(t('error.makeSelection'));

/**
 * `required` refuses undefined, null and the empty string with the same message.
 */
const requiredField = (t: Lookup) => string().trim().required(t('error.requiredField'));

/**
 * The check for a missing value comes first, so an empty field asks for input instead of
 * complaining about its characters.
 */
const latinField = (t: Lookup) =>
  requiredField(t).matches(latinRegex, t('error.invalidLatinCharacters'));

/**
 * Asks for six characters and not for the strong rules, because it must also accept passwords that
 * were registered through `getRegisterSchema`.
 */
export const getLoginSchema = (t: Lookup) =>
  object({ email: emailField(t), password: shortPasswordField(t) });

export const getRegisterSchema = (t: Lookup) =>
  object({ email: emailField(t), gender: genderField(t), password: shortPasswordField(t) });

/**
 * Matches a character that is no letter, digit or whitespace in any script: `!` and `_` count, `é`
 * doesn't. `\p` needs the `u` flag.
 */
const symbol = /[^\p{L}\p{N}\s]/u;

export const getRegisterWithStrongPasswordSchema = (t: Lookup) => {
  // All five rules share this text, so their order doesn't affect what the customer sees.
  // `Abcdefghijk1` is long enough and has a digit and both cases, but fails for want of a symbol.
  const tooWeak = t('error.invalidStrongPassword');
  return object({
    email: emailField(t),
    gender: genderField(t),
    password: passwordField(t)
      .min(12, tooWeak)
      .matches(symbol, tooWeak)
      .matches(/\d/, tooWeak)
      .matches(/\p{Lu}/u, tooWeak)
      .matches(/\p{Ll}/u, tooWeak),
  });
};

/**
 * Without the character and length rules of `emailField`, an address with a space inside reports
 * `error.invalidEmail` here, but `error.invalidCharacters` at login.
 */
export const getForgotPasswordSchema = (t: Lookup) =>
  object({
    email: string().trim().required(t('error.requiredEmail')).email(t('error.invalidEmail')),
  });

/** If `stateError` is set, the field `stateCode` shows this error, and the form can't be submitted. */
export const getAddressSchema = (t: Lookup, isStateRequired = false, stateError?: string) =>
  object({
    firstName: latinField(t),
    lastName: latinField(t),
    address1: latinField(t),
    address2: string().trim().matches(latinRegex, t('error.invalidLatinCharacters')).nullable(),
    countryCode: requiredField(t),
    stateCode: (isStateRequired ? requiredField(t) : string().trim().nullable()).test(
      'known-state',
      stateError ?? '',
      () => !stateError,
    ),
    city: latinField(t),
    postCode: latinField(t),
    phone: latinField(t).min(7, t('error.pleaseEnterAtLeast7Characters')),
    defaultShipping: boolean()
      .transform((isDefault: boolean | null) => isDefault ?? undefined)
      .default(false),
  } satisfies Record<EAddressField, unknown>);

/**
 * Trimming lets a code pass that was pasted with spaces around it.
 */
export const getPromoCodeSchema = (t: Lookup) =>
  object({ promoCode: string().trim().required(t('promoCode.requiredField')) });

export const getReverifyCVVSchema = (t: Lookup) => object({ securityCode: requiredField(t) });

/**
 * Month and year have their own rules, whose messages appear under the part concerned. The last
 * test needs both parts, so its message belongs to the date as a whole. Yup can run it even when a
 * part is missing or has failed, hence the empty strings, and `validateFutureTwoDigitsDates` must
 * cope with such parts.
 */
const expirationDateField = (t: Lookup) =>
  object({
    expirationMonth: requiredField(t).test(
      'month',
      t('error.invalidMonth'),
      validateTwoDigitsMonth,
    ),
    expirationYear: requiredField(t).test('year', t('error.invalidYear'), validateTwoDigitsYear),
  })
    .required(t('error.requiredField'))
    .test('future-date', t('error.dateMustNotBeInThePast'), (date) =>
      validateFutureTwoDigitsDates(date.expirationMonth ?? '', date.expirationYear ?? ''),
    );

/** The app fills in these fields once the card's number is known. */
const cardFields = {
  cardType: string().nullable(),
  lastDigits: string().nullable(),
};

/**
 * The number and the security code are required, while `cardType` and `lastDigits` may be absent
 * or null until they are known.
 */
export const getAddCreditCardSchema = (t: Lookup) =>
  object({
    cardHolderName: requiredField(t),
    expirationDate: expirationDateField(t),
    paymentMethodParams: object({
      ...cardFields,
      cardNumber: requiredField(t),
      securityCode: requiredField(t),
    }).required(t('error.requiredField')),
  });

/**
 * The `Record` type demands a message for each code, so a new member of the enum doesn't compile
 * without one. `stripeField` turns each entry into a rule.
 */
export const stripeMessages: Record<EAddCreditCardStripeErrors, MessageKey> = {
  [EAddCreditCardStripeErrors.INVALID_CVV]: 'addCreditCard.errorInvalidCVVValue',
  [EAddCreditCardStripeErrors.INVALID_DATE]: 'error.dateMustNotBeInThePast',
  [EAddCreditCardStripeErrors.INCOMPLETE_CARD_NUMBER]: 'addCreditCard.errorNotEnoughDigits',
  [EAddCreditCardStripeErrors.INVALID_CARD_NUMBER]: 'addCreditCard.errorInvalidCardNumber',
  [EAddCreditCardStripeErrors.UNSUPPORTED_CARD_TYPE]: 'addCreditCard.errorUnsupportedCardType',
  [EAddCreditCardStripeErrors.UNSUPPORTED_AMEX]: 'addCreditCard.amexErrorForCardDigit',
};

/** The field contains the card's brand, or an error code from `stripeMessages`. */
const stripeField = (t: Lookup) =>
  Object.entries(stripeMessages).reduce(
    (field, [code, message]) => field.test(code, t(message), (value) => value !== code),
    string().required(t('error.requiredField')),
  );

/**
 * Has no fields for the number and the security code. The `stripe` field reports on them instead:
 * a brand such as `Visa` equals no code and passes, while an error code fails with its message.
 */
export const getAddCreditCardStripeSchema = (t: Lookup) =>
  object({
    cardHolderName: requiredField(t),
    expirationDate: expirationDateField(t),
    paymentMethodParams: object(cardFields).required(t('error.requiredField')),
    stripe: stripeField(t),
  });

/**
 * The schema keeps the given `existingNames`, so a changed list needs a new schema. Names are
 * compared after trimming and with their case. An empty or null name is never a duplicate.
 */
export const getSavedFiltersNameSchema = (t: Lookup, existingNames: readonly string[] = []) =>
  object({
    name: string()
      .trim()
      .nullable()
      .matches(savedFilterNameRegex, t('filters.invalidName'))
      .test(
        'duplicate-name',
        t('filters.duplicateName'),
        (name) => !name || !existingNames.includes(name),
      ),
  });

/** Only tells whether a remote setting is valid, so it needs no translated messages. */
export const buildPromoMessageSchema = (language: string) =>
  object({
    enabled: boolean().required().isTrue(),
    translations: object({
      [language]: object({
        message: string().required(),
        linkUrls: array().of(string().required()).nullable(),
      }).required(),
    }).required(),
  })
    .required()
    .strict();
