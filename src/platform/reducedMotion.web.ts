import { switches } from './switches.web';

const MEDIA_QUERY = '(prefers-reduced-motion: reduce)';

/**
 * Lets a tester override the device's setting. Call this before React Native and Reanimated load, because
 * they read the setting only then.
 */
export function overrideReducedMotion() {
  const { reducedMotion } = switches.current;
  if (reducedMotion === undefined || typeof matchMedia === 'undefined') return;
  const ask = matchMedia.bind(globalThis);
  globalThis.matchMedia = (query) => {
    const answer = ask(query);
    if (query === MEDIA_QUERY) Object.defineProperty(answer, 'matches', { value: reducedMotion });
    return answer;
  };
}
