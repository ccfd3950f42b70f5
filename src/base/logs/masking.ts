import { requestFieldSensitivity, type Sensitivity } from './requestFieldSensitivity';

const MASK = '~~~~~';

/** Names that come in answers, or from the phone. */
const otherFields: Readonly<Record<string, Sensitivity>> = {
  clientSecret: 'secret',
  companyName: 'personal',
  ppxToken: 'secret',
};

const namesOf = (disclosure: Sensitivity) =>
  Object.entries({ ...requestFieldSensitivity, ...otherFields })
    .filter(([, its]) => its === disclosure)
    .map(([name]) => name);

const sensitiveDataKeys = namesOf('personal');
const secretKeys = namesOf('secret');

type MaskingRules = {
  values: ReadonlySet<string>;
  records: ReadonlySet<string>;
  /** What happens to the texts that stay. */
  text?: (text: string) => string;
};

const lowerCased = (names: readonly string[]) => new Set(names.map((name) => name.toLowerCase()));

/** A character of a link as it stands there, or as links within links write it: "%3D", "%253D" … */
const mark = (plain: string, ...codes: readonly string[]) =>
  `(?:${plain}|%(?:25)*(?:${codes.join('|')}))`;

// JSON may write a slash behind a backslash.
const SLASH = mark('\\\\*/', '2f');
const QUERY = mark('[?#]', '3f', '23');
const PARAMETER = mark('[?&#]', '3f', '26', '23');
const EQUALS = mark('=', '3d');

/** Letters, digits and the marks "-._~" mean the same in a link when they are written as codes. */
const PLAIN_CODE = /%(?:25)*(2[de]|3\d|[46][1-9a-f]|[57][\da]|5f|7e)/gi;
const withPlainLetters = (text: string) =>
  text.replace(PLAIN_CODE, (_, code: string) => String.fromCharCode(parseInt(code, 16)));

const EMAIL_ADDRESS = new RegExp(
  `[\\w.%+-]{1,64}${mark('@', '40')}[\\w.-]{1,255}\\.[a-z]{2,}`,
  'gi',
);

// Whoever holds the session's token is the customer. Its first letters are those of an encoded "{".
const SESSION_TOKEN = /eyJ[\w-]{5,}(?:\.[\w-]*){1,2}/g;

// All that a payment says on its way back to the app.
const PAYMENT_RETURN = new RegExp(
  `((?:safepay|checkout${SLASH})[^\\s"?#]*?${QUERY})[^\\s"]+`,
  'gi',
);

// With the token of a reset link anybody could set a new password. The app takes it from any page of
// the account.
const RESET_TOKEN = new RegExp(
  `((?:(?:account|compte)${SLASH}[\\w-]+|reset-password|reinitialiser-mot-de-passe)${SLASH})[^\\s"?&#]+`,
  'gi',
);

const SECRET_NAMES = '(?:token|secret|password|payer_?id|orderkey|mac2|intent)';
const SECRET_PARAMETER = new RegExp(
  `(${PARAMETER}[\\w-]*${SECRET_NAMES}${EQUALS})[^\\s"&#]+`,
  'gi',
);
// Servers quote what they don't understand.
const SECRET_MEMBER = new RegExp(`(${SECRET_NAMES}\\\\*"?\\s*:\\s*\\\\*")[^"\\\\]+`, 'gi');

/** A text, or a link, without the e-mail addresses, tokens and payments in it. */
export const maskText = (text: string) =>
  [PAYMENT_RETURN, RESET_TOKEN, SECRET_PARAMETER, SECRET_MEMBER].reduce(
    (rest, secret) => rest.replace(secret, `$1${MASK}`),
    withPlainLetters(text).replace(SESSION_TOKEN, MASK).replace(EMAIL_ADDRESS, MASK),
  );

/** Finds what the shop's last refusal may have quoted of a customer. */
let quotes: RegExp | undefined;

/** The same text for monitoring, without what an answer of the shop has quoted of a customer. */
export const maskForMonitoring = (text: string) => {
  const masked = maskText(text);
  return quotes ? masked.replace(quotes, MASK) : masked;
};

const monitoringRules: MaskingRules = {
  values: lowerCased(sensitiveDataKeys),
  records: lowerCased(secretKeys),
  text: maskForMonitoring,
};

function maskedCopy(root: unknown, rules: MaskingRules): unknown {
  const finished = new Map<object, unknown>();
  const open = new Set<object>();

  function copyEntries(value: object): unknown {
    if (Array.isArray(value)) return value.map((entry, index) => copy(entry, String(index)));
    const masked: Record<string, unknown> = {};
    // Name and message of an error are no entries of it, yet they are what a reader needs.
    if (value instanceof Error) {
      Object.assign(masked, { name: value.name, message: copy(value.message, 'message') });
    }
    for (const [key, entry] of Object.entries(value)) masked[key] = copy(entry, key);
    return masked;
  }

  function copy(value: unknown, key: string): unknown {
    if (value === null || value === undefined) return value;
    const name = key.toLowerCase();
    if (rules.records.has(name)) return MASK;
    if (typeof value !== 'object' || value instanceof Date) {
      if (rules.values.has(name)) return MASK;
      if (value instanceof Date) return String(value.toJSON());
      return typeof value === 'string' && rules.text ? rules.text(value) : value;
    }
    // The native side receives a tree: a record inside itself would never end there.
    if (open.has(value)) return '[circular]';
    if (!finished.has(value)) {
      open.add(value);
      finished.set(value, copyEntries(value));
      open.delete(value);
    }
    return finished.get(value);
  }

  return copy(root, '');
}

/** @public A deep copy in which the plain values under the given keys, whatever their letter case, are hidden. */
export function obfuscateFields(value: unknown, keys: readonly string[]): unknown {
  return maskedCopy(value, { values: lowerCased(keys), records: new Set() });
}

/** The copy of a value that may leave the device for monitoring: no personal data, secrets or payment records. */
export function maskValues(value: unknown): unknown {
  return maskedCopy(value, monitoringRules);
}

/** The texts and numbers that `maskValues` hides. */
function hiddenValues(value: unknown, isHidden = false): string[] {
  if (typeof value !== 'object' || value === null) return isHidden && value ? [String(value)] : [];
  return Object.entries(value).flatMap(([key, entry]) => {
    const name = key.toLowerCase();
    const isListed = typeof entry !== 'object' && monitoringRules.values.has(name);
    return hiddenValues(entry, isHidden || isListed || monitoringRules.records.has(name));
  });
}

/**
 * The same copy of what a server answered. Its texts may quote the request, and name the customer as the
 * app knows them; so may what is logged of it next.
 */
export function maskResponse(answer: unknown, known: unknown): unknown {
  const values = [...new Set(hiddenValues(known))]
    // A letter or a small number would be found in every text.
    .filter((value) => value.length > 1 && !/^\d{1,3}$/.test(value))
    // The longest first: one may hold another.
    .sort((one, other) => other.length - one.length)
    .map((value) => value.replace(/[^\w\s]/g, (mark) => (mark < '\x7f' ? `\\${mark}` : mark)));
  if (values.length > 0) {
    quotes = new RegExp(`(?<![a-z\\d])(?:${values.join('|')})(?![a-z\\d])`, 'gi');
  }
  return maskValues(answer);
}
