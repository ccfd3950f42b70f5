import { settings } from '../../../base/settings/settings';
import { Language } from '../../../i18n/languages';

const DeleteAccountLinkByLanguage: Readonly<Record<Language, string>> = {
  [Language.en]: settings.deleteAccountOneTrustEn,
  [Language.fr]: settings.deleteAccountOneTrustFr,
  [Language.ja]: settings.deleteAccountOneTrustJa,
  [Language.ko]: settings.deleteAccountOneTrustKo,
  [Language.zh]: settings.deleteAccountOneTrustZh,
};

/** The form that ends an account, in English where there is none in this language; empty without any. */
export const deleteAccountLink = (language: Language): string =>
  DeleteAccountLinkByLanguage[language] || DeleteAccountLinkByLanguage[Language.en];
