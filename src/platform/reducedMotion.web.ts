import { switches } from './switches.web';

const question = '(prefers-reduced-motion: reduce)';

/**
 * Lets a tester override the device's setting. React Native and Reanimated read it once, when they load. So
 * this must run before them, and a change takes effect at the next start.
 */
export function overrideReducedMotion() {
  const { reducedMotion } = switches.current;
  if (reducedMotion === undefined || typeof matchMedia === 'undefined') return;
  const ask = matchMedia.bind(globalThis);
  globalThis.matchMedia = (query) => {
    const answer = ask(query);
    if (query === question) Object.defineProperty(answer, 'matches', { value: reducedMotion });
    return answer;
  };
}
