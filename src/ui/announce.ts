import { useEffect } from 'react';
import { Platform } from 'react-native';

import { screenReader } from '../platform/screenReader';
import { timings } from './timings';

const waiting = new Set<{ message: string }>();
let timer: ReturnType<typeof setTimeout> | undefined;

const speak = () => {
  timer = undefined;
  const messages = new Set([...waiting].map(({ message }) => message));
  waiting.clear();
  if (messages.size > 0) screenReader.announce([...messages].join('\n'));
};

/**
 * Has screen readers say what no text on the screen does. They first finish with the press, and the messages
 * of one moment go together, because each would cut off the one before. The returned function takes it back.
 */
export const announce = (message: string): (() => void) => {
  const entry = { message };
  waiting.add(entry);
  timer ??= setTimeout(speak, timings.time300);
  return () => void waiting.delete(entry);
};

/** Says a text that stands in a live region: Android and browsers read those by themselves, iOS knows none. */
export const useLiveText = (text: string | null | undefined): void => {
  useEffect(() => (text && Platform.OS === 'ios' ? announce(text) : undefined), [text]);
};
