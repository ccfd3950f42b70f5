/** A header with any other character would make the whole request fail. */
export const isValidHeaderValue = (text: string): boolean => /^[\x20-\x7e]*$/.test(text);
