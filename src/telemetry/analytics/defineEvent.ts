export type ParameterValue = string | number | boolean | null | undefined;
export type EventParameters = { readonly [parameter: string]: ParameterValue };

/** Allows missing values: a product may have no category, a cart no currency. */
export type Maybe<T> = T | null | undefined;
export type MaybeString = Maybe<string>;
export type MaybeNumber = Maybe<number>;
/** One server sends ids as numbers, the other as strings. Several items' ids are joined into one string. */
export type Id = Maybe<string | number>;

/**
 * An event takes at most one argument. Several values are passed as one object, because the order of
 * arguments is easily mixed up.
 */
type Details = readonly [] | readonly [details: unknown];

export type EventDefinition<Name extends string, Given extends Details> = {
  readonly name: Name;
  readonly parameters: (...details: Given) => EventParameters | undefined;
};

/**
 * Defines an event by its name and a function that turns its details into parameters. If the function returns
 * nothing, the event is sent without parameters.
 */
export function defineEvent<const Name extends string, Given extends Details>(
  name: Name,
  parameters: (...details: Given) => EventParameters | undefined,
): EventDefinition<Name, Given> {
  return { name, parameters };
}

export const bareEvent = <const Name extends string>(name: Name): EventDefinition<Name, []> => ({
  name,
  parameters: () => undefined,
});
