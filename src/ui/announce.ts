import { Platform } from 'react-native';

import { screenReader } from '../platform/screenReader';
import { timings } from './timings';

type Message = {
  text: string;
  /** Whether the message's screen is in front. */
  isOnScreen: () => boolean;
  /** When the screen reader will have finished the message; `Infinity` while the message waits. */
  endsAt: number;
};

/** Tries to move the screen reader's focus, and returns whether it has moved. */
type Enter = () => boolean;

/** In milliseconds: screen readers read out about ten letters a second. */
const LETTER_TIME = 100;

/** All messages, even after they were read out. Only withdrawn ones are removed. */
const messages = new Set<Message>();
const entries = new Set<Enter>();
let timer: ReturnType<typeof setTimeout> | undefined;
let silentAt = 0;
/** When the focus moved last. */
let enteredAt = 0;

/**
 * The time between moving the focus and the next message, in milliseconds. TalkBack leaves out a text that it
 * began to read less than a second ago, even if the text was interrupted.
 */
const getPause = () => (Platform.OS === 'android' ? 1000 : timings.time300);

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

/** Moving the focus interrupts the screen reader, so unfinished messages are read out again. */
const repeatDropped = () => {
  const now = Date.now();
  for (const message of messages) {
    if (message.endsAt > now && message.isOnScreen()) message.endsAt = Infinity;
  }
  silentAt = now;
  enteredAt = now;
};

const takeTurn = () => {
  timer = undefined;
  const hasEntered = [...entries].map((enter) => enter()).includes(true);
  entries.clear();
  if (hasEntered) repeatDropped();
  const elapsed = Date.now() - enteredAt;
  const pause = getPause();
  // `elapsed` is negative if the phone's clock was set back.
  if (Math.abs(elapsed) < pause) timer = setTimeout(takeTurn, pause - elapsed);
  else speak();
};

/**
 * Moves the screen reader's focus into a screen or sheet that has just opened. Messages wait for this,
 * because moving the focus would interrupt them. Call the returned function to cancel.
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
  /** Whether the message's screen is in front. Until it is, the message waits. */
  isOnScreen?: () => boolean;
  /**
   * Set it if the phone reads out the text by itself. The app then repeats only texts that the customer may
   * have missed.
   */
  isLiveRegion?: boolean;
};

/**
 * Makes screen readers read out a text after the name of the pressed button. Call the returned function to
 * withdraw the text.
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
