import { act, renderHook } from '@testing-library/react-native';

import { i18n } from './localeSetup';
import { useGQLIncludeLanguages } from './useGQLIncludeLanguages';
import { useLanguage } from './useLanguage';

test('components follow the interface language, or use English if there is no catalogue', () => {
  act(() => i18n.changeLanguage('xx'));
  const { result } = renderHook(() => ({ ...useLanguage(), ...useGQLIncludeLanguages() }));
  const seen = () => {
    const { language, languageSelector, localizeDate } = result.current;
    return [language, languageSelector, localizeDate({ date: '2026-01-15', hideTime: true })];
  };

  expect(seen()).toEqual(['en', ['en'], 'January 15, 2026']);
  act(() => i18n.changeLanguage('fr'));
  expect(seen()).toEqual(['fr', ['en', 'fr'], '15 janvier 2026']);
});
