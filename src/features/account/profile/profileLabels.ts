const capitalize = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

export const departmentLabel = capitalize;

const accents = /[\u0300-\u036f]/g;
const gaps = /[\s!-/:-@[-`{-~\u2010-\u2015]+/;

/** A country's name without accents and punctuation, each word with a capital: "Bosnia And Herzegovina". */
export const countryLabel = (name = ''): string =>
  name
    .normalize('NFD')
    .replace(accents, '')
    .normalize('NFC')
    .replace(/['’]/g, '')
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .split(gaps)
    .filter(Boolean)
    .map(capitalize)
    .join(' ');
