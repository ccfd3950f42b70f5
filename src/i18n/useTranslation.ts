import { useSyncExternalStore } from 'react';

import { i18n, type Texts } from './localeSetup';

const currentTexts = () => i18n.texts;

/** Gives a component its texts, and renders it again when the language changes. */
export const useTranslation = (): Texts => useSyncExternalStore(i18n.subscribe, currentTexts);
