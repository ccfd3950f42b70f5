/*
 * Combines the server's texts, from either version of the query, with the app's translations into
 * one full set of strings. The fallbacks use `||`, so an empty text from the server is replaced
 * just like a null one.
 */
import type {
  LoyaltyProfileResponseFragment,
  LoyaltyProfileResponseV2Fragment,
} from '../../../data/commerce/generated';
import type { Translate } from '../../../i18n/localeSetup';

/**
 * All fields are optional, so a text that only one version has can be read without checking the
 * version.
 */
type ServerTexts = Partial<
  NonNullable<LoyaltyProfileResponseFragment['translations']> &
    NonNullable<LoyaltyProfileResponseV2Fragment['translations']>
>;

export type LoyaltyTexts = {
  /**
   * If this is empty, the dashboard hides its points widget.
   */
  currentLevel: string;
  accumulatedPointsFooter: string;
  perksGridHeader: string;
  activeServicesHeader: string;
  programName: string;
  programLevel: string;
  programDescription: string;
  /**
   * Repeats the server's programme name; only its fallback differs from that of `programName`.
   */
  checkoutSectionTitle: string;
};

/**
 * The server's texts about the loyalty programme. Missing titles and names are replaced by the app's own
 * texts; other missing texts are empty.
 */
export const getLoyaltyTexts = (
  server: ServerTexts | null | undefined,
  t: Translate,
): LoyaltyTexts => ({
  currentLevel: server?.currentLevel || '',
  accumulatedPointsFooter: server?.accumulatedPointsFooter || '',
  perksGridHeader: server?.perksGridHeader || '',
  activeServicesHeader: server?.activeServicesHeader || t('loyaltyActiveRewards.title'),
  programName: server?.programName || t('profile.loyaltyWidget'),
  programLevel: server?.programLevel || t('loyaltyComparisonTable.title'),
  programDescription: server?.programDescription || '',
  checkoutSectionTitle: server?.programName || t('checkout.loyaltyTitle'),
});
