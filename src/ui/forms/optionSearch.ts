export type SelectOption = { id: string; title: string };

const contains = (text: string, search: string) =>
  text.toLowerCase().includes(search.toLowerCase());

export const filterOptions = <Option extends SelectOption>(
  options: readonly Option[],
  search = '',
): readonly Option[] => options.filter(({ title }) => contains(title, search));

/**
 * Splits a title into the text before, in and after the first match. Searches letter by letter, because lower
 * case makes some letters longer, such as "İ".
 */
export const splitAtMatch = (title: string, search: string): [string, string, string] => {
  const wanted = search.toLowerCase();
  const startsHere = (start: number) => title.slice(start).toLowerCase().startsWith(wanted);
  const start = title.split('').findIndex((_letter, place) => startsHere(place));
  if (!wanted || start < 0) {
    return [title, '', ''];
  }
  let end = start;
  while (title.slice(start, end).toLowerCase().length < wanted.length) {
    end += 1;
  }
  return [title.slice(0, start), title.slice(start, end), title.slice(end)];
};
