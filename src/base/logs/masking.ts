import { requestFieldSensitivity, type Sensitivity } from './requestFieldSensitivity';

const MASK = '~~~~~';

/** Sensitive fields that aren't in any request, only in responses or in the phone's data. */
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
  /** Masks parts of the texts in all other fields. */
  text?: (text: string) => string;
};

const lowerCased = (names: readonly string[]) => new Set(names.map((name) => name.toLowerCase()));

/** Matches a character of a URL, plain or encoded, even if it is encoded repeatedly: "=", "%3D", "%253D" … */
const mark = (plain: string, ...codes: readonly string[]) =>
  `(?:${plain}|%(?:25)*(?:${codes.join('|')}))`;

// JSON may escape a slash with a backslash.
const SLASH = mark('\\\\*/', '2f');
const QUERY = mark('[?#]', '3f', '23');
const PARAMETER = mark('[?&#]', '3f', '26', '23');
const EQUALS = mark('=', '3d');

/** Matches letters, digits and "-._~" that are encoded, although URLs don't require it. */
const PLAIN_CODE = /%(?:25)*(2[de]|3\d|[46][1-9a-f]|[57][\da]|5f|7e)/gi;
const withPlainLetters = (text: string) =>
  text.replace(PLAIN_CODE, (_, code: string) => String.fromCharCode(parseInt(code, 16)));

const EMAIL_ADDRESS = new RegExp(
  `[\\w.%+-]{1,64}${mark('@', '40')}[\\w.-]{1,255}\\.[a-z]{2,}`,
  'gi',
);

// Matches a JSON Web Token, such as the session's. It begins with "eyJ", which is '{"' in Base64.
const SESSION_TOKEN = /eyJ[\w-]{5,}(?:\.[\w-]*){1,2}/g;

// The query of a URL that leads back to the app after a payment.
const PAYMENT_RETURN = new RegExp(
  `((?:safepay|checkout${SLASH})[^\\s"?#]*?${QUERY})[^\\s"]+`,
  'gi',
);

// Matches the token in a password-reset link. The app accepts such a token in the URL of any account page.
const RESET_TOKEN = new RegExp(
  `((?:(?:account|compte)${SLASH}[\\w-]+|reset-password|reinitialiser-mot-de-passe)${SLASH})[^\\s"?&#]+`,
  'gi',
);

const SECRET_NAMES = '(?:token|secret|password|payer_?id|orderkey|mac2|intent)';
const SECRET_PARAMETER = new RegExp(
  `(${PARAMETER}[\\w-]*${SECRET_NAMES}${EQUALS})[^\\s"&#]+`,
  'gi',
);
// Matches the same secrets in JSON, because a server's error may quote the request.
const SECRET_MEMBER = new RegExp(`(${SECRET_NAMES}\\\\*"?\\s*:\\s*\\\\*")[^"\\\\]+`, 'gi');

/** Masks e-mail addresses, tokens and payment data in a text or a URL. */
export const maskText = (text: string) =>
  [PAYMENT_RETURN, RESET_TOKEN, SECRET_PARAMETER, SECRET_MEMBER].reduce(
    (rest, secret) => rest.replace(secret, `$1${MASK}`),
    withPlainLetters(text).replace(SESSION_TOKEN, MASK).replace(EMAIL_ADDRESS, MASK),
  );

/** Matches personal data that the server's last error may have quoted. Set by `maskAndRemember`. */
let quotes: RegExp | undefined;

/** Like `maskText`. After a server error, it also masks the customer's data, which the error may repeat. */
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
    // `Object.entries` leaves out an error's name and message.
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
    // Without this check, copying a circular reference would never end.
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

/**
 * @public A deep copy in which texts, numbers and booleans under these keys are masked. Letter case doesn't
 * matter.
 */
export function obfuscateFields(value: unknown, keys: readonly string[]): unknown {
  return maskedCopy(value, { values: lowerCased(keys), records: new Set() });
}

/** A copy for monitoring, in which personal data, secrets and payment data are masked. */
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
 * Masks a server's response. The response and later logs may quote personal data from `known`, so this data
 * is masked, too.
 */
export function maskAndRemember(answer: unknown, known: unknown): unknown {
  const values = [...new Set(hiddenValues(known))]
    // A single letter or a small number would match in every text.
    .filter((value) => value.length > 1 && !/^\d{1,3}$/.test(value))
    // The longest first, because one value may contain another.
    .sort((one, other) => other.length - one.length)
    .map((value) => value.replace(/[^\w\s]/g, (mark) => (mark < '\x7f' ? `\\${mark}` : mark)));
  if (values.length > 0) {
    quotes = new RegExp(`(?<![a-z\\d])(?:${values.join('|')})(?![a-z\\d])`, 'gi');
  }
  return maskValues(answer);
}
