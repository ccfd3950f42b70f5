type PageRequest = { url: string; isTopFrame: boolean };

/** Decides about a page's request: load it, let the app decide, or open it outside the app. */
export function getNavigationPolicy({
  url,
  isTopFrame,
}: PageRequest): 'page' | 'app decides' | 'outside' {
  const scheme = /^[^:]*/.exec(url)?.[0].toLowerCase() ?? '';
  if (scheme === 'about') return 'page';
  // Frames inside a page, such as a bank's check, load without asking the app.
  if (!isTopFrame && ['http', 'https', 'blob', 'data'].includes(scheme)) return 'page';
  return scheme === 'http' || scheme === 'https' ? 'app decides' : 'outside';
}
