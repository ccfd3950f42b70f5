import { createListeners } from '../base/listeners';
import { settings } from '../base/settings/settings';
import { locales } from '../platform/locales';
import { type Language } from './languages';
import { languageTable } from './languageTable';
import { findList, findText, interpolateMessage } from './lookup';
import type { MessageKey, MessageListKey, MessageValues } from './messageKeys';

/** The language of the device's first locale, whether or not there is a catalogue for it. */
export const locale = locales.deviceLanguage();

/** Stand in the texts of every language and are the same for every reader. */
const standingValues = {
  websiteHost: settings.websiteUrl.replace(/^https?:\/\//, ''),
  customerCareEmail: settings.customerCareEmail,
};

/** A text with its placeholders filled, in the interface language unless `lng` names another. */
export type Translate = (key: MessageKey, values?: MessageValues) => string;

/** Changes as a whole with the language, so that whatever was drawn from it is drawn again. */
export type Texts = {
  readonly language: string;
  readonly t: Translate;
  readonly list: (key: MessageListKey) => readonly string[];
  /** For keys that are built from a server's texts; an unknown one is shown as it stands. */
  readonly dynamicText: (key: string) => string;
  /** The catalogue's text with tags and placeholders. */
  readonly source: (key: MessageKey, count?: number) => string;
};

export const fillText = (text: string, values?: MessageValues): string =>
  interpolateMessage(text, { ...standingValues, ...values });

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

/** The one holder of the interface language; views read it through `useTranslation`. */
export const i18n = {
  get language() {
    return texts.language;
  },
  get texts() {
    return texts;
  },
  /** For code outside views. */
  t: (key: MessageKey, values?: MessageValues): string => texts.t(key, values),
  changeLanguage: (language: string): void => {
    if (language !== texts.language) {
      texts = textsIn(language);
      notify();
    }
  },
  subscribe,
};
