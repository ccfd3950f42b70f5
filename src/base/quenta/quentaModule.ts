import { quentaBridge } from '../../platform/quentaBridge';
import { parseHomePageResponse } from './homePageResponse';

type LaunchMark =
  | 'IndexLoaded'
  | 'AppLoading'
  | 'StorageProviderLoading'
  | 'NavigatorLoaded'
  | 'TabNavigatorReady'
  | 'NavigatorReady'
  | 'HomePageEventRefresh';

const getHomePage = async () => parseHomePageResponse(await quentaBridge.getHomePage());

/** The JavaScript side of the bridge to the native shell. */
export const QuentaModule = {
  parseHomePageResponse,
  getHomePage,
  /** The new content arrives with the event `HOME_PAGE_REFRESHED`. */
  refreshHomePage: (sessionToken?: string) => quentaBridge.refreshHomePage(sessionToken),
  async getTopBrands() {
    const widgets = await getHomePage();
    return widgets?.find((widget) => widget.__typename === 'HomeWidgetBrand')?.brands;
  },
  getBrowsingCountryCode: () => quentaBridge.getBrowsingCountryCode(),
  trackLaunchPerformance: (mark: LaunchMark) => quentaBridge.track(mark),
  updateIdentity: (customerId?: string, countryCode?: string) =>
    quentaBridge.updateIdentity(customerId, countryCode),
};
