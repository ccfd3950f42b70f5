const SIDE_PADDING_AND_BORDER = 11;
const CHARACTER_WIDTH = 7.5;

/** How many characters of a placeholder fit into an input of this width. */
export const charactersThatFit = (inputWidth: number): number =>
  Math.max(0, Math.floor((inputWidth - 2 * SIDE_PADDING_AND_BORDER) / CHARACTER_WIDTH));

/** Ends a long placeholder with "...": Android would clip it in the middle of a letter. */
export const cutPlaceholder = (placeholder: string, characters: number): string =>
  characters === 0 || placeholder.length <= characters
    ? placeholder
    : `${placeholder.slice(0, characters).trimEnd()}...`;
