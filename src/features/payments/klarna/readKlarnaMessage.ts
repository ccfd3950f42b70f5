import { toRecord } from '../../../base/logs/unknownRecord';

export type KlarnaMessage = {
  text: string;
  actionLabel: string;
  actionUrl: string;
  logoUrl: string;
};

/** Maps the members of Klarna's nodes to the parts of the message. */
const partsOf: { readonly [node: string]: Partial<Record<string, keyof KlarnaMessage>> } = {
  TEXT_MAIN: { value: 'text' },
  ACTION_LEARN_MORE: { url: 'actionUrl', label: 'actionLabel' },
  KLARNA_LOGO: { url: 'logoUrl' },
};

/** Reads the parts of the message that Klarna has sent. Throws if the answer has no nodes. */
export function readKlarnaMessage(answer: unknown): Partial<KlarnaMessage> {
  const { nodes } = toRecord(toRecord(answer).content);
  if (!Array.isArray(nodes)) throw new Error('The answer has no nodes');
  const message: Partial<KlarnaMessage> = {};
  for (const node of nodes.map(toRecord)) {
    for (const [member, part] of Object.entries(partsOf[String(node.name)] ?? {})) {
      const value = node[member];
      if (part) message[part] = typeof value === 'string' ? value : undefined;
    }
  }
  return message;
}

export const isCompleteMessage = (message: Partial<KlarnaMessage>): message is KlarnaMessage =>
  Boolean(message.text && message.actionLabel && message.actionUrl && message.logoUrl);
