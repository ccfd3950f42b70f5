import { act, renderHook } from '@testing-library/react-native';

import { i18n } from '../i18n/localeSetup';
import { record } from '../platform/record';
import { useStartUpTelemetry } from './useStartUpTelemetry';

test('the interface language is reported to analytics at the start and after each change', async () => {
  i18n.changeLanguage('xx');
  renderHook(useStartUpTelemetry);
  await act(async () => i18n.changeLanguage('fr'));

  const languages = record
    .of('firebaseAnalytics.setUserProperty')
    .flatMap(([name, value]) => (name === 'app_language' ? [value] : []));
  expect(languages).toEqual(['English', 'French']);
});
