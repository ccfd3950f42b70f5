export type RichTextNode = string | { readonly tag: string; readonly children: RichTextNode[] };

/** Splits a catalogue text at the given `tags`. All other angle brackets are ordinary text. */
export const parseRichText = (text: string, tags: readonly string[]): RichTextNode[] => {
  const nodes: RichTextNode[] = [];
  const span = new RegExp(`<(${tags.join('|')})>(.*?)</\\1>`, 'gs');
  let end = 0;
  for (const match of tags.length > 0 ? text.matchAll(span) : []) {
    const [whole, tag = '', content = ''] = match;
    nodes.push(text.slice(end, match.index), { tag, children: parseRichText(content, tags) });
    end = match.index + whole.length;
  }
  return [...nodes, text.slice(end)].filter((node) => node !== '');
};
