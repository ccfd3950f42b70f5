import { settings } from '../../base/settings/settings';
import { fakeRequest } from '../fake.web';
import { incomingEvents } from '../incomingEvents.web';
import { switches } from '../switches.web';
import type { OpenUrl } from './contract';

const appScheme = 'korvel:';
const openSchemes = [appScheme, 'http:', 'https:', 'mailto:', 'tel:'];

const ownWebsite = settings.websiteUrl.replace(/\/+$/, '');

const { startingLink = null } = switches.current;
if (startingLink) switches.set({ startingLink: undefined });

const canOpen = (url: string) => openSchemes.some((scheme) => url.startsWith(scheme));

export const openUrl: OpenUrl = {
  canOpen: fakeRequest('openUrl.canOpen', canOpen),
  open: fakeRequest('openUrl.open', (url: string) => {
    if (!canOpen(url)) throw new Error(`No app on this device opens ${url}`);
    // Android opens links to the shop's own website in the app, iOS opens them in the browser.
    const isOwnAddress = switches.current.platform !== 'ios' && url.startsWith(`${ownWebsite}/`);
    if (url.startsWith(appScheme) || isOwnAddress) incomingEvents.emit('link', url);
    else globalThis.open?.(url, '_blank', 'noopener');
  }),
  initialLink: fakeRequest('openUrl.initialLink', () => startingLink),
  onLink: (listener) => incomingEvents.addListener('link', listener),
};
