import type { WebHost } from './webContent';
import { toHtml, webPage } from './webPage';

/** Replaces all pages that the local shop has no copy of, such as help, legal notices and tracking. */
export const ordinaryPage: WebHost = ({ url }) =>
  webPage(
    url.hostname,
    `<p>The app opens this page here:</p>
<p>${toHtml(url.origin + url.pathname)}</p>
<p><small>The local shop has no copy of it.</small></p>`,
  );
