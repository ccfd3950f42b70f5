type PageRequest = { url: string; isTopFrame: boolean };

/** Where a page's request leads: on without a question, on if the app agrees, or out of the app. */
export function getNavigationPolicy({
  url,
  isTopFrame,
}: PageRequest): 'page' | 'app decides' | 'outside' {
  const scheme = /^[^:]*/.exec(url)?.[0].toLowerCase() ?? '';
  if (scheme === 'about') return 'page';
  // iPhones also ask about the frames in a page, such as a bank's check. Those are the page's own business.
  if (!isTopFrame && ['http', 'https', 'blob', 'data'].includes(scheme)) return 'page';
  return scheme === 'http' || scheme === 'https' ? 'app decides' : 'outside';
}
