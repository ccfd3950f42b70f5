/** A text with other characters would not be sent at all, and its request neither. */
export const isValidHeaderValue = (text: string): boolean => /^[\x20-\x7e]*$/.test(text);
