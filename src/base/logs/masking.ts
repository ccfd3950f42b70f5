import { requestFieldSensitivity, type Sensitivity } from './requestFieldSensitivity';

const MASK = '~~~~~';

/** Fields that aren't part of a request, but of a response or of the phone's data. */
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
  /** Applied to texts that aren't masked as a whole. */
  text?: (text: string) => string;
};

const lowerCased = (names: readonly string[]) => new Set(names.map((name) => name.toLowerCase()));

/** Matches a character of a URL, also if it is encoded once or several times: "=", "%3D", "%253D" … */
const mark = (plain: string, ...codes: readonly string[]) =>
  `(?:${plain}|%(?:25)*(?:${codes.join('|')}))`;

// JSON may escape a slash with a backslash.
const SLASH = mark('\\\\*/', '2f');
const QUERY = mark('[?#]', '3f', '23');
const PARAMETER = mark('[?&#]', '3f', '26', '23');
const EQUALS = mark('=', '3d');

/** Encoded letters, digits and "-._~", which mean the same in a URL as the plain characters. */
const PLAIN_CODE = /%(?:25)*(2[de]|3\d|[46][1-9a-f]|[57][\da]|5f|7e)/gi;
const withPlainLetters = (text: string) =>
  text.replace(PLAIN_CODE, (_, code: string) => String.fromCharCode(parseInt(code, 16)));

const EMAIL_ADDRESS = new RegExp(
  `[\\w.%+-]{1,64}${mark('@', '40')}[\\w.-]{1,255}\\.[a-z]{2,}`,
  'gi',
);

// A JSON Web Token, such as the session's: with it, anyone could act as the customer. A JSON object in Base64
// begins with "eyJ".
const SESSION_TOKEN = /eyJ[\w-]{5,}(?:\.[\w-]*){1,2}/g;

// The query of a URL that leads back to the app after a payment.
const PAYMENT_RETURN = new RegExp(
  `((?:safepay|checkout${SLASH})[^\\s"?#]*?${QUERY})[^\\s"]+`,
  'gi',
);

// The token in a password-reset link: with it, anyone could set a new password. The app accepts one in the
// URL of any account page.
const RESET_TOKEN = new RegExp(
  `((?:(?:account|compte)${SLASH}[\\w-]+|reset-password|reinitialiser-mot-de-passe)${SLASH})[^\\s"?&#]+`,
  'gi',
);

const SECRET_NAMES = '(?:token|secret|password|payer_?id|orderkey|mac2|intent)';
const SECRET_PARAMETER = new RegExp(
  `(${PARAMETER}[\\w-]*${SECRET_NAMES}${EQUALS})[^\\s"&#]+`,
  'gi',
);
// The same secrets in JSON, because servers quote requests that they don't understand.
const SECRET_MEMBER = new RegExp(`(${SECRET_NAMES}\\\\*"?\\s*:\\s*\\\\*")[^"\\\\]+`, 'gi');

/** Masks e-mail addresses, tokens and payment data in a text or a URL. */
export const maskText = (text: string) =>
  [PAYMENT_RETURN, RESET_TOKEN, SECRET_PARAMETER, SECRET_MEMBER].reduce(
    (rest, secret) => rest.replace(secret, `$1${MASK}`),
    withPlainLetters(text).replace(SESSION_TOKEN, MASK).replace(EMAIL_ADDRESS, MASK),
  );

/** Matches the personal data that the server's last error may have quoted, see `maskResponse`. */
let quotes: RegExp | undefined;

/** Like `maskText`, but also masks personal data that the server's last error may have quoted. */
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
    // The native side can't receive a circular reference: copying it would never end.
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
 * Masks a server's response. Its messages may quote personal data from `known`, which is masked here and in
 * later logs.
 */
export function maskResponse(answer: unknown, known: unknown): unknown {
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
