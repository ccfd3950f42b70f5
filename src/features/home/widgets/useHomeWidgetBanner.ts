import { useNavigation } from '@react-navigation/native';

import { MATCH_PATHS } from '../../../navigation/links/matchPaths';
import { openLink } from '../../../navigation/openLink';
import { DEEPLINK_SCHEMA, ERoute } from '../../../navigation/routes';
import { isWebsiteLink } from '../../../telemetry/clickLinks';
import { layoutShifts } from '../../../ui/layoutShifts';
import { useHomeBanners } from '../homeBanners';

/**
 * Whether a banner's link opens in the app or in the web view. Links with other schemes are ignored, because
 * they could start any app.
 */
export const getLinkKind = (uri = ''): 'app' | 'web' | undefined => {
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(uri)?.[1]?.toLowerCase();
  if (scheme === DEEPLINK_SCHEMA) return 'app';
  if (scheme !== 'http' && scheme !== 'https') return undefined;
  // The links of banners have campaign parameters, which `MATCH_PATHS` doesn't allow.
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
    // Not through `Linking`, because iOS would open the app's own web links in the browser.
    if (kind === 'app') openLink(uri);
    else navigation.navigate(ERoute.WEB_VIEW, { uri });
  };

  const handleDismiss = () => {
    // The widgets below take the banner's place.
    layoutShifts.report();
    dismissBanner(id);
  };

  return { handleDismiss, handleRedirect };
};
