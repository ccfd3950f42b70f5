import type { BridgeFlagName } from '../../src/base/settings/featureFlagTable';
import { inEachLanguage } from '../data/texts';
import type { LocalShop } from '../data/types';
import { textIn } from '../commerce/texts';

type ShellFlags = { readonly [Name in BridgeFlagName]?: boolean | number | string };

const toDate = (time: number) => new Date(time).toISOString();

const promoMessage = (row: string) =>
  JSON.stringify({
    enabled: true,
    translations: inEachLanguage((language) => ({ message: textIn(language, row), linkUrls: [] })),
  });

/** Turns on features that are off by default. Tests switch them off to test the other case. */
const offered: ShellFlags = {
  isAutoSelectRecentlyUsedSavedCardEnabled: true,
  isMobileAddressPredictionEnabled: true,
  isMobileCartSwipeActionsEnabled: true,
  isMobileCheckoutEnhancedErrorsEnabled: true,
  isMobileEmptyCartFeatureEnabled: true,
  isMobileKlarnaOSMEnabled: true,
  isMobileLoyaltyDashboardEnabled: true,
  isMobileLoyaltyPointsActivityEnabled: true,
  isMobileLoyaltyProfileMessageEnabled: true,
  isMobileLoyaltyV2Enabled: true,
  isMobileOrdersReturnsV2Enabled: true,
  isMobilePDPFinalSaleNoticeEnabled: true,
  isMobileReturnMethodsEnabled: true,
  isMobileSavedPaymentsEnabled: true,
  isMobileSecureCheckoutEnabled: true,
  isMobileShareItemV2Enabled: true,
  isOnboardingAccountEnabled: true,
  isReturnReasonsV2Enabled: true,
  isSavedFiltersEnabled: true,
  isSavedPaymentsEnabled: true,
  mobileEmptyCartExperimentEnabled: 'B',
  multivariateMobileAddressPredictionEnabledCountries: JSON.stringify([
    'ca',
    'us',
    'gb',
    'fr',
    'jp',
    'kr',
  ]),
  multivariateMobileCartScreenPromoMessage: promoMessage(
    'Returns are free for 30 days.|Les retours sont gratuits pendant 30 jours.|30日以内の返品は無料です。|30일 이내 무료 반품이 가능합니다.|30天内免费退货。',
  ),
  multivariateMobileIsSavedPaymentsEnabled: JSON.stringify({
    isAllCountriesEnabled: true,
    enabledCountries: [],
    enabledTokenizers: ['hostedpci'],
  }),
};

/**
 * The values of the remote flag service. The keys are the flags' names in the native shell. Lists and objects
 * are sent as JSON texts. Flags that are missing here keep the app's default.
 */
export function createFlags({ sales }: LocalShop): ShellFlags {
  return {
    ...offered,
    appVersionThatIsDeprecated: '2.1.9',
    isMobileAppEmergencyMaintenanceEnabled: false,
    isHomePersonalizedEnabled: true,
    isPLPPersonalizedEnabled: true,
    isMobileAddressFormLocalized: true,
    multivariateMobileRetryOperations: JSON.stringify(['getSearchSuggestion']),
    multivariatePublicSaleDates: JSON.stringify({
      startDate: toDate(sales.publicStart),
      endDate: toDate(sales.publicEnd),
    }),
    multivariatePrivateSaleDates: JSON.stringify({
      startDate: toDate(sales.privateStart),
      endDate: toDate(sales.privateEnd),
    }),
  };
}
