/** Checks only the characters of an e-mail address, not its structure. */
export const emailRegex = /^[A-Za-z0-9.!#$%&'*+/=?^_`{|}~@-]*$/;

/** The characters that carriers can print on a label: Latin-1 from the space on. */
export const latinRegex = /^[\u0020-\u00FF]*$/i;

const filterNameRanges = [
  '\\u0020-\\u007E\\u00A0-\\u024F', // Latin
  '\\u3040-\\u30FF', // Hiragana, Katakana
  '\\u1100-\\u11FF\\u3130-\\u318F\\uA960-\\uA97F\\uAC00-\\uD7FF', // Hangul
  '\\u4E00-\\u9FFF', // Chinese characters
  '\\u{1F100}-\\u{1FAFF}\\u25A0-\\u27BF\\uFE00-\\uFE0F', // pictographs and their variants
  '\\u2000-\\u206F\\u20A0-\\u23FF\\u2E00-\\u2E7F\\u3000-\\u303F\\uFF00-\\uFFEF', // punctuation, symbols
];

export const savedFilterNameRegex = new RegExp(`^[${filterNameRanges.join('')}]*$`, 'iu');

/** The commerce server refuses 64 characters before the "@", although the standard allows them. */
export const validateEmailLength = (email?: string | null): boolean => {
  if (!email) {
    return true;
  }
  const at = email.lastIndexOf('@');
  return at < 64 && email.length - at - 1 < 255;
};
