import { switches } from './switches.web';

const question = '(prefers-reduced-motion: reduce)';

/**
 * Lets the tester answer for the device. The UI framework and the animation kit ask once, when they
 * load, so this comes before them and a change shows at the next start.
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
