import { fakeCall } from '../fake.web';
import type { SplashModule } from './contract';

/** Covers the page like a phone's launch screen, so that testers notice if no screen hides it. */
function coverPage() {
  if (typeof document === 'undefined' || !document.body) return undefined;
  const cover = document.createElement('div');
  cover.dataset.testid = 'launchScreen';
  cover.setAttribute('aria-hidden', 'true');
  cover.textContent = 'KORVEL';
  cover.style.cssText =
    'position:fixed;inset:0;z-index:9999;display:flex;align-items:center;justify-content:center;' +
    'pointer-events:none;background:#fff;color:#000;font:500 22px/1 sans-serif;letter-spacing:.3em';
  document.body.append(cover);
  return cover;
}

const cover = coverPage();

export const splashModule: SplashModule = {
  hideSplash: fakeCall('splashModule.hideSplash', () => cover?.remove()),
};
