/** Values of flags that arrive as JSON text. Each member may be missing. */
export type SortOverride = { field?: string; direction?: string; version?: string };
export type ImageFormats = { readonly [imageVariant: string]: string | undefined };
export type SavedPaymentsRule = {
  isAllCountriesEnabled?: boolean;
  enabledCountries?: readonly string[];
  enabledTokenizers?: readonly string[];
};
/** Dates are entered by hand, so a value can have any form. */
type SaleDates = { startDate?: unknown; endDate?: unknown };
export type PromoMessage = {
  enabled?: boolean;
  translations?: {
    readonly [languageCode: string]: { message?: string; linkUrls?: readonly string[] } | undefined;
  };
};

/** The flags with the names and types that the app uses. */
export type FeatureFlagValues = {
  pciHostname: string;
  isOrderHistoryPageDegradedModeEnabled: boolean;
  isDegradedEnhancedSearchEnabled: boolean;
  homepageCategoryPersonalizationEnabled: boolean;
  isAutoSelectRecentlyUsedSavedCardEnabled: boolean;
  isMobileSavedPaymentsEnabled: boolean;
  appVersionThatIsDeprecated: string;
  isMobileAppEmergencyMaintenanceEnabled: boolean;
  multivariateMobileAppEmergencyMaintenanceTimeInterval: number;
  isReturnReasonsV2Enabled: boolean;
  isLoyaltyProfileEnabled: boolean;
  isLoyaltyPointsActivitiesEnabled: boolean;
  isLoyaltyDashboardEnabled: boolean;
  isDraftOrderCCExtraCheckEnabled: boolean;
  isDraftOrderCCCleanupPaymentMethod: boolean;
  isBrazeEnabled: boolean;
  isMobileReturnMethodsEnabled: boolean;
  isMobileKlarnaOSMEnabled: boolean;
  isBrandGenderCategoryPersonalizationEnabled: boolean;
  isHomePersonalizedEnabled: boolean;
  markdownSortValue: SortOverride;
  isPLPPersonalizedEnabled: boolean;
  isSavedPaymentsEnabled: boolean;
  isOnboardingAccountEnabled: boolean;
  isTwoColumnEnabled: boolean;
  isAddressFormLocalised: boolean;
  isConsentFormEnabled: boolean;
  multivariateMobileCloudinaryImageFormatConfig: ImageFormats;
  isPassingPhoneNumberToKlarnaOmittedEnabled: boolean;
  multivariateMobileCarouselImagesPreloadNumber: number;
  multivariateMobileRetryOperations: readonly string[];
  isMobileCloudinaryChineseCdnEnabled: boolean;
  isPerimeterXV3FlowEnabled: boolean;
  isMobileAddressPredictionEnabled: boolean;
  multivariateMobileAddressPredictionEnabledCountries: readonly string[];
  isMobileUseNativeEventsEnabled: boolean;
  isMobilePDPFinalSaleNoticeEnabled: boolean;
  isMobileLoyaltyV2Enabled: boolean;
  isMobileOrderLegacyIdDeprecated: boolean;
  isMobilePIMFiltersEnabled: boolean;
  multivariateCreateDraftOrderMaxRetries: number;
  isMobileOrdersReturnsV2Enabled: boolean;
  multivariateOrderModificationStatusCodes: readonly string[];
  isPartnerizeUTMOverwriteEnabled: boolean;
  multivariateMobileIsSavedPaymentsEnabled: SavedPaymentsRule;
  isMobileEmptyEmailFixEnabled: boolean;
  isMobileCheckoutEnhancedErrorsEnabled: boolean;
  filtersIncludeTagsForCategoryLevel: number;
  isMobileRootCheckoutNavigatorEnabled: boolean;
  isTwoColumnPLPImageVariantEnabled: boolean;
  isMobileEmptyCartFeatureEnabled: boolean;
  mobileEmptyCartExperimentEnabled: string;
  isMobileSilentSaleEnabled: boolean;
  isButtonThrottlingEnabled: boolean;
  isMobileRecentlyViewedFromFederationEnabled: boolean;
  isDeprecateGetSaleInfoEnabled: boolean;
  multivariatePublicSaleDates: SaleDates;
  multivariatePrivateSaleDates: SaleDates;
  isMobileSecureCheckoutEnabled: boolean;
  isCognitoEnabled: boolean;
  isAuthMigrationEnabled: boolean;
  isMobileCartSwipeActionsEnabled: boolean;
  isSavedFiltersEnabled: boolean;
  isMobileDelayedPaymentMethodsEnabled: boolean;
  isMobileShareItemV2Enabled: boolean;
  multivariateMobileCartScreenPromoMessage: PromoMessage;
  multivariateMobileCheckoutScreenPromoMessage: PromoMessage;
};

export type FeatureFlagName = keyof FeatureFlagValues;

/** The values until the native shell delivers the flags. */
export const defaultFeatureFlags: FeatureFlagValues = {
  pciHostname: 'cards.korvel.example',
  isOrderHistoryPageDegradedModeEnabled: false,
  isDegradedEnhancedSearchEnabled: false,
  homepageCategoryPersonalizationEnabled: false,
  isAutoSelectRecentlyUsedSavedCardEnabled: false,
  isMobileSavedPaymentsEnabled: false,
  appVersionThatIsDeprecated: '2.1.9',
  isMobileAppEmergencyMaintenanceEnabled: false,
  multivariateMobileAppEmergencyMaintenanceTimeInterval: 10,
  isReturnReasonsV2Enabled: false,
  isLoyaltyProfileEnabled: false,
  isLoyaltyPointsActivitiesEnabled: false,
  isLoyaltyDashboardEnabled: false,
  isDraftOrderCCExtraCheckEnabled: false,
  isDraftOrderCCCleanupPaymentMethod: false,
  isBrazeEnabled: false,
  isMobileReturnMethodsEnabled: false,
  isMobileKlarnaOSMEnabled: false,
  isBrandGenderCategoryPersonalizationEnabled: false,
  isHomePersonalizedEnabled: true,
  markdownSortValue: { field: 'markdown', direction: 'DESC', version: '2_0' },
  isPLPPersonalizedEnabled: true,
  isSavedPaymentsEnabled: false,
  isOnboardingAccountEnabled: false,
  isTwoColumnEnabled: false,
  isAddressFormLocalised: true,
  isConsentFormEnabled: false,
  multivariateMobileCloudinaryImageFormatConfig: {
    productDetail: 'f_auto',
    rouletteCell: 'f_auto',
    wishlistProductCard: 'f_auto',
    smallProductCard: 'f_auto',
    smallSquareProductCard: 'f_auto',
    mediumProductCard: 'f_auto',
    mediumSquareProductCard: 'f_auto',
    orderHistoryProductCard: 'f_auto',
  },
  isPassingPhoneNumberToKlarnaOmittedEnabled: false,
  multivariateMobileCarouselImagesPreloadNumber: 0,
  multivariateMobileRetryOperations: ['getSearchSuggestion'],
  isMobileCloudinaryChineseCdnEnabled: false,
  isPerimeterXV3FlowEnabled: false,
  isMobileAddressPredictionEnabled: false,
  multivariateMobileAddressPredictionEnabledCountries: [],
  isMobileUseNativeEventsEnabled: false,
  isMobilePDPFinalSaleNoticeEnabled: false,
  isMobileLoyaltyV2Enabled: false,
  isMobileOrderLegacyIdDeprecated: false,
  isMobilePIMFiltersEnabled: false,
  multivariateCreateDraftOrderMaxRetries: 0,
  isMobileOrdersReturnsV2Enabled: false,
  multivariateOrderModificationStatusCodes: ['received', 'approved'],
  isPartnerizeUTMOverwriteEnabled: false,
  multivariateMobileIsSavedPaymentsEnabled: {
    isAllCountriesEnabled: false,
    enabledCountries: ['US'],
    enabledTokenizers: ['hostedpci'],
  },
  isMobileEmptyEmailFixEnabled: false,
  isMobileCheckoutEnhancedErrorsEnabled: false,
  filtersIncludeTagsForCategoryLevel: 4,
  isMobileRootCheckoutNavigatorEnabled: false,
  isTwoColumnPLPImageVariantEnabled: false,
  isMobileEmptyCartFeatureEnabled: false,
  mobileEmptyCartExperimentEnabled: 'A',
  isMobileSilentSaleEnabled: false,
  isButtonThrottlingEnabled: false,
  isMobileRecentlyViewedFromFederationEnabled: false,
  isDeprecateGetSaleInfoEnabled: false,
  multivariatePublicSaleDates: {},
  multivariatePrivateSaleDates: {},
  isMobileSecureCheckoutEnabled: false,
  isCognitoEnabled: false,
  isAuthMigrationEnabled: false,
  isMobileCartSwipeActionsEnabled: false,
  isSavedFiltersEnabled: false,
  isMobileDelayedPaymentMethodsEnabled: false,
  isMobileShareItemV2Enabled: false,
  multivariateMobileCartScreenPromoMessage: {},
  multivariateMobileCheckoutScreenPromoMessage: {},
};

/** Flags whose name in the native shell differs from the app's. */
const bridgeNames = {
  isLoyaltyProfileEnabled: 'isMobileLoyaltyProfileMessageEnabled',
  isLoyaltyPointsActivitiesEnabled: 'isMobileLoyaltyPointsActivityEnabled',
  isLoyaltyDashboardEnabled: 'isMobileLoyaltyDashboardEnabled',
  isTwoColumnEnabled: 'isMobile2ColumnPLPEnabled',
  isAddressFormLocalised: 'isMobileAddressFormLocalized',
  isButtonThrottlingEnabled: 'isMobileButtonThrottlingEnabled',
} as const satisfies { readonly [Name in FeatureFlagName]?: string };

type RenamedFlag = keyof typeof bridgeNames;

/** The name of a flag in the native shell. */
export type BridgeFlagName =
  Exclude<FeatureFlagName, RenamedFlag> | (typeof bridgeNames)[RenamedFlag];

const isRenamed = (name: FeatureFlagName): name is RenamedFlag => Object.hasOwn(bridgeNames, name);

export const toBridgeName = (name: FeatureFlagName): BridgeFlagName =>
  isRenamed(name) ? bridgeNames[name] : name;

export const isFeatureFlagName = (name: string): name is FeatureFlagName =>
  Object.hasOwn(defaultFeatureFlags, name);

export const featureFlagNames = Object.keys(defaultFeatureFlags).filter(isFeatureFlagName);
