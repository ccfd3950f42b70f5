/**
 * Web pages open other Android apps with "intent:" URLs, such as "intent://pay#Intent;scheme=alipays;end". React
 * Native opens only plain URLs: "alipays://pay". The rest is dropped, so a page can't choose what another app does.
 */
export const toOpenableUrl = (url: string): string =>
  url.replace(/^intent:(.*)#Intent;(?:.*;)?scheme=([^;]+);.*$/i, '$2:$1');
