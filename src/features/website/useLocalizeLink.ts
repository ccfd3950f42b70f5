import { useNavigation } from '@react-navigation/native';

import { useLanguage } from '../../i18n/useLanguage';
import { ERoute } from '../../navigation/routes';
import { useCountry } from '../../state/country';
import { useConsentForm } from '../account/useConsentForm';
import { localizeLink, type ELinks } from './websiteLinks';

/** The URLs of website pages for this customer, and a function that opens a page in the app. */
export const useLocalizeLink = () => {
  const navigation = useNavigation();
  const { language } = useLanguage();
  const { country } = useCountry();
  const { shouldDisplayConsentForm: needsConsentForm } = useConsentForm();

  const getLocalizedLink = (page: ELinks, suffix?: string) =>
    localizeLink(page, { language, country, needsConsentForm }, suffix);

  const open = (page: ELinks, suffix?: string, injectedScript?: string) =>
    navigation.navigate(ERoute.WEB_VIEW, {
      uri: getLocalizedLink(page, suffix),
      ...(injectedScript !== undefined && { injectedScript }),
    });
  return { getLocalizedLink, navigateToLocalizeLink: open };
};
