import english from './catalogues/en.json';
import { Language } from './languages';
import type { MessageCatalogue } from './languageTable';
import { findList, findText, interpolateMessage } from './lookup';

const catalogues: Partial<Record<Language, MessageCatalogue>> = {
  en: english,
  fr: {
    filters: { filterSaved: 'Filtre enregistré.', filterSaved_plural: 'Filtres enregistrés.' },
    registerController: { registerButtonTitle: 'Créer un compte' },
    consentForm: { bottomCTA: '$t(registerController.registerButtonTitle)' },
    toast: { dismiss: '' },
  },
  ja: { filters: { filterSaved: '保存しました', filterSaved_plural: 'never read' } },
};
const read = (language: string, path: string, count?: number) =>
  findText((code) => catalogues[code] ?? {}, language, path, count);

test.each([
  ['en', 'gender.menswear', undefined, 'Menswear'],
  ['xx', 'gender.menswear', undefined, 'Menswear'],
  ['fr', 'gender.menswear', undefined, 'Menswear'],
  ['en', 'bag.emptyState.loggedIn.cta', undefined, english.bag.emptyState.loggedIn.cta],
  ['en', 'filters.filterSaved', 0, 'Filters saved.'],
  ['en', 'filters.filterSaved', 1, 'Filter saved.'],
  ['en', 'filters.filterSaved', 2, 'Filters saved.'],
  ['fr', 'filters.filterSaved', 0, 'Filtre enregistré.'],
  ['fr', 'filters.filterSaved', 1, 'Filtre enregistré.'],
  ['fr', 'filters.filterSaved', 2, 'Filtres enregistrés.'],
  ['ja', 'filters.filterSaved', 2, '保存しました'],
  ['ko', 'filters.filterSaved', 2, 'Filters saved.'],
  ['en', 'gender.menswear', 5, 'Menswear'],
  ['en', 'consentForm.bottomCTA', undefined, 'Create account'],
  ['fr', 'consentForm.bottomCTA', undefined, 'Créer un compte'],
  ['fr', 'toast.dismiss', undefined, ''],
  ['en', 'summaryBag.luxuryTax', undefined, 'summaryBag.luxuryTax'],
  ['en', 'summaryBag.constructor', undefined, 'summaryBag.constructor'],
  ['en', 'bag.emptyState', undefined, 'bag.emptyState'],
  ['en', 'consentForm.items', undefined, 'consentForm.items'],
])('in %s, %s for %s reads "%s"', (language, path, count, text) => {
  expect(read(language, path, count)).toBe(text);
});

test('a list is in English if the language has none', () => {
  expect(findList((code) => catalogues[code] ?? {}, 'fr', 'consentForm.items')).toEqual(
    english.consentForm.items,
  );
});

test.each([
  ['{{items}} of {{items}}', { items: '03' }, '03 of 03'],
  ['<{{value}}>', { value: 'E-12' }, '<E-12>'],
  [
    '{{value}} {{size}}',
    { value: '{{size}} $t(gender.menswear) $& $1', size: 0 },
    '{{size}} $t(gender.menswear) $& $1 0',
  ],
  ['Item {{missing}}', {}, 'Item '],
])('the placeholders of "%s" are replaced with the unchanged values', (text, values, filled) => {
  expect(interpolateMessage(text, values)).toBe(filled);
});
