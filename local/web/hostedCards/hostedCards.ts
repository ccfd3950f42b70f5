import { readFileSync } from 'node:fs';
import path from 'node:path';

import type { WebHost } from '../webContent';

const SCRIPTS = '/WBSStatic/site60/proxy/js/';
const files: { readonly [path: string]: string | undefined } = {
  '/iSynSApp/showPxyPage!ccFrame.action': 'frame.html',
  [`${SCRIPTS}jquery-1.4.1.min.js`]: 'jquery.js',
  [`${SCRIPTS}hpci-cciframe-1.0.js`]: 'cciframe.js',
  [`${SCRIPTS}jquery.ba-postmessage.2.0.0.min.js`]: 'postmessage.js',
};

/**
 * The host of the card fields: the frame where customers type their card, and the scripts for the app's page.
 */
export const hostedCards: WebHost = ({ url }) => {
  const file = files[url.pathname];
  if (!file) return undefined;
  const body = readFileSync(path.join(__dirname, file), 'utf8');
  return file.endsWith('.html') ? body : { type: 'text/javascript; charset=utf-8', body };
};
