const literally = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

type Piece = { text: string; isMatch: boolean };

/** Splits a label at every occurrence of `query`, in upper or lower case. */
export const highlight = (label: string, query: string | undefined): Piece[] => {
  if (!query) {
    return [{ text: label, isMatch: false }];
  }
  // Because of the group, `split` also returns the matches: they have the odd indexes.
  return label
    .split(new RegExp(`(${literally(query)})`, 'i'))
    .map((text, at) => ({ text, isMatch: at % 2 === 1 }))
    .filter(({ text }) => text !== '');
};
