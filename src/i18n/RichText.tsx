import { cloneElement, Fragment, type ReactElement, type ReactNode } from 'react';

import { fillText } from './localeSetup';
import type { MessageKey, MessageValues } from './messageKeys';
import { parseRichText, type RichTextNode } from './parseRichText';
import { useTranslation } from './useTranslation';

type RichTextProps = {
  /** The element for each tag of the text: `{ TextLink: <Typography underline /> }`. */
  components: Readonly<Record<string, ReactElement<{ children?: ReactNode }>>>;
  values?: MessageValues;
} & (
  | { messageKey: MessageKey; text?: never }
  /** A catalogue text without a key of its own, because it is part of a list. */
  | { text: string; messageKey?: never }
);

/** Renders a catalogue text with elements in place of its tags. Use it inside a text component. */
export function RichText({ components, values, messageKey, text }: RichTextProps) {
  const { source } = useTranslation();

  const draw = (node: RichTextNode): ReactNode => {
    if (typeof node === 'string') {
      return fillText(node, values);
    }
    const element = components[node.tag];
    // A tag's only text stays a string, so that `Typography` can capitalise it.
    return element
      ? cloneElement(element, undefined, ...node.children.map(draw))
      : node.children.map(drawInPlace);
  };
  const drawInPlace = (node: RichTextNode, place: number) => (
    <Fragment key={place}>{draw(node)}</Fragment>
  );

  return parseRichText(
    messageKey ? source(messageKey, values?.count) : text,
    Object.keys(components),
  ).map(drawInPlace);
}
