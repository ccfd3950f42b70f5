import { screenReader } from '../platform/screenReader';
import { timings } from './timings';

type Message = {
  text: string;
  /** Whether the customer is where it belongs. */
  isOnScreen: () => boolean;
  /** When it will have been said to the end; `Infinity` while it waits. */
  endsAt: number;
};

/** Leads the screen reader to a view, and returns whether there was one. */
type Enter = () => boolean;

/** Screen readers say about ten letters a second. */
const LETTER_TIME = 100;

/** All that weren't taken back, also those that have been said. */
const messages = new Set<Message>();
const entries = new Set<Enter>();
let timer: ReturnType<typeof setTimeout> | undefined;
let silentAt = 0;

const getEnd = (text: string): number => {
  silentAt = Math.max(silentAt, Date.now()) + text.length * LETTER_TIME;
  return silentAt;
};

const speak = () => {
  const waiting = [...messages].filter(
    ({ endsAt, isOnScreen }) => endsAt === Infinity && isOnScreen(),
  );
  const text = [...new Set(waiting.map((message) => message.text))].join('\n');
  if (!text) return;
  screenReader.announce(text);
  const endsAt = getEnd(text);
  for (const message of waiting) message.endsAt = endsAt;
};

/** A screen reader that is led to a view drops all that it has to say. */
const repeatDropped = () => {
  const now = Date.now();
  for (const message of messages) {
    if (message.endsAt > now && message.isOnScreen()) message.endsAt = Infinity;
  }
  silentAt = now;
};

const takeTurn = () => {
  timer = undefined;
  const hasEntered = [...entries].map((enter) => enter()).includes(true);
  entries.clear();
  if (!hasEntered) return speak();
  repeatDropped();
  timer = setTimeout(takeTurn, timings.time300);
};

/**
 * Leads screen readers into what has opened, once that has come into sight. Messages wait until then: a title
 * that is entered after them would cut them off. The returned function takes it back.
 */
export const scheduleScreenReaderFocus = (enter: Enter): (() => void) => {
  if (!entries.has(enter)) {
    entries.add(enter);
    clearTimeout(timer);
    timer = setTimeout(takeTurn, timings.time500);
  }
  return () => void entries.delete(enter);
};

type AnnounceOptions = {
  /** A message of a screen that is covered waits until that is open again. */
  isOnScreen?: () => boolean;
  /** The phone says it by itself. It is repeated if a title cuts it off. */
  isLiveRegion?: boolean;
};

/**
 * Has screen readers say what no text on the screen does. They first finish with the press, and the messages
 * of one moment go together. The returned function takes it back.
 */
export const announce = (
  text: string,
  { isOnScreen = () => true, isLiveRegion = false }: AnnounceOptions = {},
): (() => void) => {
  const message = {
    text,
    isOnScreen,
    endsAt: isLiveRegion && isOnScreen() ? getEnd(text) : Infinity,
  };
  messages.add(message);
  timer ??= setTimeout(takeTurn, timings.time300);
  return () => void messages.delete(message);
};
