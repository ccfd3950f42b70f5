import type english from './catalogues/en.json';

type English = typeof english;

type PathsTo<Wanted, Node, Prefix extends string = ''> = {
  [Name in keyof Node & string]: Name extends `${string}_plural`
    ? never
    : Node[Name] extends Wanted
      ? `${Prefix}${Name}`
      : Node[Name] extends readonly string[] | string
        ? never
        : PathsTo<Wanted, Node[Name], `${Prefix}${Name}.`>;
}[keyof Node & string];

/**
 * The path of a text, such as "gender.menswear". Plural forms have no key of their own: pass `count` instead.
 */
export type MessageKey = PathsTo<string, English>;

/** The path of a list of texts. */
export type MessageListKey = PathsTo<readonly string[], English>;

/**
 * Values for the placeholders of a text. `count` also selects the plural form, and `lng` replaces the
 * interface language.
 */
export type MessageValues = { readonly count?: number; readonly lng?: string } & {
  readonly [placeholder: string]: string | number | undefined;
};
