import { fakeCall } from '../fake.web';
import type { ScreenReader } from './contract';

/** An invisible element. Screen readers announce each text that is put into it. */
const createSpeaker = () => {
  const speaker = document.createElement('div');
  speaker.role = 'status';
  speaker.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; opacity: 0';
  return document.body.appendChild(speaker);
};

const LONG_ENOUGH_TO_READ = 5000;

let speaker: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout>;

export const screenReader: ScreenReader = {
  announce: fakeCall<[message: string]>('screenReader.announce', (message) => {
    if (typeof document === 'undefined') return;
    speaker ??= createSpeaker();
    speaker.replaceChildren(message);
    // Removes the text after a while, so that customers don't find it when they read the page.
    clearTimeout(timer);
    timer = setTimeout(() => speaker?.replaceChildren(), LONG_ENOUGH_TO_READ);
  }),
  // In browsers, screen readers follow the keyboard's focus.
  focus: () => false,
};
