import { createListeners } from '../base/listeners';
import { settings } from '../base/settings/settings';
import { locales } from '../platform/locales';
import { type Language } from './languages';
import { languageTable } from './languageTable';
import { findList, findText, interpolateMessage } from './lookup';
import type { MessageKey, MessageListKey, MessageValues } from './messageKeys';

/** The language of the device's first locale, even if the app has no catalogue for it. */
export const locale = locales.deviceLanguage();

/** Placeholders that have the same value in every language and for every customer. */
const sharedPlaceholders = {
  websiteHost: settings.websiteUrl.replace(/^https?:\/\//, ''),
  customerCareEmail: settings.customerCareEmail,
};

/** Returns a text with its placeholders filled. `lng` replaces the interface language. */
export type Translate = (key: MessageKey, values?: MessageValues) => string;

/** A new object after each change of language, so that React renders all texts again. */
export type Texts = {
  readonly language: string;
  readonly t: Translate;
  readonly list: (key: MessageListKey) => readonly string[];
  /** For keys that are built from a server's response. An unknown key is returned unchanged. */
  readonly dynamicText: (key: string) => string;
  /** The catalogue's text, with its tags and placeholders unchanged. */
  readonly source: (key: MessageKey, count?: number) => string;
};

export const fillText = (text: string, values?: MessageValues): string =>
  interpolateMessage(text, { ...sharedPlaceholders, ...values });

const loadCatalogue = (language: Language) => languageTable[language].catalogue();

const textsIn = (language: string): Texts => ({
  language,
  t: (key, values) =>
    fillText(findText(loadCatalogue, values?.lng ?? language, key, values?.count), values),
  list: (key) => findList(loadCatalogue, language, key),
  dynamicText: (key) => fillText(findText(loadCatalogue, language, key)),
  source: (key, count) => findText(loadCatalogue, language, key, count),
});

let texts = textsIn(locale);
const { subscribe, notify } = createListeners();

/** Holds the interface language. Components use `useTranslation` instead. */
export const i18n = {
  get language() {
    return texts.language;
  },
  get texts() {
    return texts;
  },
  /** For code outside React. */
  t: (key: MessageKey, values?: MessageValues): string => texts.t(key, values),
  changeLanguage: (language: string): void => {
    if (language !== texts.language) {
      texts = textsIn(language);
      notify();
    }
  },
  subscribe,
};
