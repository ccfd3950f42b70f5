import { Language, toLanguage } from './languages';
import { type CatalogueEntry, languageTable, type MessageCatalogue } from './languageTable';
import type { MessageValues } from './messageKeys';

type Catalogues = (language: Language) => MessageCatalogue;

const isGroup = (entry: CatalogueEntry | undefined): entry is MessageCatalogue =>
  typeof entry === 'object' && !Array.isArray(entry);

const entryAt = (catalogue: MessageCatalogue, path: string) =>
  path
    .split('.')
    .reduce<CatalogueEntry | undefined>(
      (entry, name) => (isGroup(entry) ? entry[name] : undefined),
      catalogue,
    );

const firstFound = <Entry extends CatalogueEntry>(
  catalogues: Catalogues,
  language: string,
  path: string,
  count: number | undefined,
  isWanted: (entry: CatalogueEntry | undefined) => entry is Entry,
): Entry | undefined => {
  for (const code of new Set([toLanguage(language), Language.en])) {
    const plural =
      count !== undefined && languageTable[code].takesPlural(count) ? [`${path}_plural`] : [];
    for (const form of [...plural, path]) {
      const entry = entryAt(catalogues(code), form);
      if (isWanted(entry)) {
        return entry;
      }
    }
  }
  return undefined;
};

const isText = (entry: CatalogueEntry | undefined): entry is string => typeof entry === 'string';
const isList = (entry: CatalogueEntry | undefined): entry is readonly string[] =>
  Array.isArray(entry);

const REFERENCE = /^\$t\(([\w.]+)\)$/;

/** The text at `path`, with its placeholders unfilled. Returns `path` if there is no text. */
export const findText = (
  catalogues: Catalogues,
  language: string,
  path: string,
  count?: number,
): string => {
  const text = firstFound(catalogues, language, path, count, isText);
  const reference = text === undefined ? undefined : REFERENCE.exec(text)?.[1];
  return reference ? findText(catalogues, language, reference, count) : (text ?? path);
};

export const findList = (
  catalogues: Catalogues,
  language: string,
  path: string,
): readonly string[] => firstFound(catalogues, language, path, undefined, isList) ?? [];

/** Fills all placeholders in one pass, so a value that looks like a placeholder is shown as it is. */
export const interpolateMessage = (text: string, values: MessageValues = {}): string =>
  text.replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values[name] ?? ''));
