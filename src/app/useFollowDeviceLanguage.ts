import { useEffect } from 'react';
import { AppState } from 'react-native';

import { QuentaModule } from '../base/quenta/quentaModule';
import { commerceEndpoint } from '../data/operationFactory';
import { i18n, locale } from '../i18n/localeSetup';
import { locales } from '../platform/locales';

/** Adopts a new device language when the customer comes back from the phone's settings. */
export const useFollowDeviceLanguage = (): void => {
  useEffect(() => {
    let lastState = AppState.currentState;
    let lastLanguage = locale;
    const subscription = AppState.addEventListener('change', (state) => {
      if (/inactive|background/.test(lastState) && state === 'active') {
        const language = locales.deviceLanguage();
        if (language !== lastLanguage) {
          lastLanguage = language;
          i18n.changeLanguage(language);
          // The cached responses contain texts in the old language.
          commerceEndpoint.refreshAll();
          QuentaModule.refreshHomePage();
        }
      }
      lastState = state;
    });
    return () => subscription.remove();
  }, []);
};
