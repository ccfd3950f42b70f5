import { fakeCall } from '../fake.web';
import type { ScreenReader } from './contract';

/** Browsers read out what comes into it. It can't be seen. */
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
    // Whoever goes through the page later would come across it.
    clearTimeout(timer);
    timer = setTimeout(() => speaker?.replaceChildren(), LONG_ENOUGH_TO_READ);
  }),
  // Here, the keyboard's focus leads it.
  focus() {},
};
