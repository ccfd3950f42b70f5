import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { Language } from '../../../i18n/languages';
import { useLanguage } from '../../../i18n/useLanguage';
import { getHPCICardPageHtml } from './getHPCICardPageHtml';
import { toHostAddress } from './hostedPlaces';

export const useCreditCardInput = (isAmexSupported: boolean) => {
  const { pciHostname } = useFeatureFlag();
  const { language } = useLanguage();
  const host = toHostAddress(pciHostname);
  const pageLanguage = language === Language.fr ? 'fr_CA' : 'en_CA';
  return { host, html: getHPCICardPageHtml(host, pageLanguage, isAmexSupported) };
};
