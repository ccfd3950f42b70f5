export const isWebPage = (url: string) => /^https?:/i.test(url);

/** `isTopFrame` is missing on Android. */
type PageRequest = { url: string; isTopFrame?: boolean };

/** Decides about a page's request: load it, let the app decide, or open it outside the app. */
export function getNavigationPolicy({
  url,
  // Android's `shouldOverrideUrlLoading` is called about "http" and "https" only for the top frame, but about
  // "blob" and "data" for frames, too.
  isTopFrame = isWebPage(url),
}: PageRequest): 'page' | 'app decides' | 'outside' {
  if (/^about:/i.test(url)) return 'page';
  // Frames inside a page, such as a bank's check, load without asking the app.
  if (!isTopFrame && /^(?:https?|blob|data):/i.test(url)) return 'page';
  return isWebPage(url) ? 'app decides' : 'outside';
}
