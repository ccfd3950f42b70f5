import { settings } from '../../base/settings/settings';
import { incoming } from '../incoming.web';
import { asked } from '../standIn.web';
import { switches } from '../switches.web';
import type { OpenUrl } from './contract';

const appScheme = 'korvel:';
const openSchemes = [appScheme, 'http:', 'https:', 'mailto:', 'tel:'];

const ownWebsite = settings.websiteUrl.replace(/\/+$/, '');

const { startingLink = null } = switches.current;
if (startingLink) switches.set({ startingLink: undefined });

const canOpen = (url: string) => openSchemes.some((scheme) => url.startsWith(scheme));

export const openUrl: OpenUrl = {
  canOpen: asked('openUrl.canOpen', canOpen),
  open: asked('openUrl.open', (url: string) => {
    if (!canOpen(url)) throw new Error(`No app on this device opens ${url}`);
    // Android gives the shop's own web addresses back to the app, an iPhone opens its browser.
    const isOwnAddress = switches.current.platform !== 'ios' && url.startsWith(`${ownWebsite}/`);
    if (url.startsWith(appScheme) || isOwnAddress) incoming.emit('link', url);
    else globalThis.open?.(url, '_blank', 'noopener');
  }),
  initialLink: asked('openUrl.initialLink', () => startingLink),
  onLink: (listener) => incoming.addListener('link', listener),
};
