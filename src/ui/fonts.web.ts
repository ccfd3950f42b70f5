import { useEffect } from 'react';

import { Language, toLanguage } from '../i18n/languages';
import { useTranslation } from '../i18n/useTranslation';

const eastAsianLanguages = [Language.ja, Language.ko, Language.zh];

/**
 * Browsers needn't wait, because `index.html` requests the two fonts before any script runs. This hook sets
 * the page's language, for line breaks and screen readers. It also loads East Asian letters, which phones
 * already have.
 */
export const useFontsReady = (): boolean => {
  const language = toLanguage(useTranslation().language);

  useEffect(() => {
    document.documentElement.lang = language;
    if (!eastAsianLanguages.includes(language)) {
      return undefined;
    }
    const link = document.createElement('link');
    link.rel = 'stylesheet';
    link.href = `/fonts/${language}.css`;
    document.head.append(link);
    return () => link.remove();
  }, [language]);

  return true;
};
