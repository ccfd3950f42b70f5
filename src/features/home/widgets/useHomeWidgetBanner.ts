import { useNavigation } from '@react-navigation/native';

import { MATCH_PATHS } from '../../../navigation/links/matchPaths';
import { openLink } from '../../../navigation/openLink';
import { DEEPLINK_SCHEMA, ERoute } from '../../../navigation/routes';
import { isWebsiteLink } from '../../../telemetry/clickLinks';
import { useHomeBanners } from '../homeBanners';

/** How a banner's link opens; a link of another scheme could start any app. */
export const getLinkKind = (uri = ''): 'app' | 'web' | undefined => {
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(uri)?.[1]?.toLowerCase();
  if (scheme === DEEPLINK_SCHEMA) return 'app';
  if (scheme !== 'http' && scheme !== 'https') return undefined;
  // Banners carry the marks of their campaign, which the rules don't know.
  const [withoutQuery = ''] = uri.split('?');
  const isOurs = isWebsiteLink(uri) && MATCH_PATHS.some(({ regex }) => regex.test(withoutQuery));
  return isOurs ? 'app' : 'web';
};

export const useHomeWidgetBanner = (id: string, uri: string | undefined) => {
  const navigation = useNavigation();
  const { dismissBanner } = useHomeBanners();

  const handleRedirect = () => {
    const kind = getLinkKind(uri);
    if (!uri || !kind) return;
    // Not through the phone: an iPhone opens the app's own web addresses in its browser.
    if (kind === 'app') openLink(uri);
    else navigation.navigate(ERoute.WEB_VIEW, { uri });
  };

  return { handleDismiss: () => dismissBanner(id), handleRedirect };
};
