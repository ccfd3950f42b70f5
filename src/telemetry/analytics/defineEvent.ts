export type ParameterValue = string | number | boolean | null | undefined;
export type EventParameters = { readonly [parameter: string]: ParameterValue };

/** What senders have at hand: a product may lack a category, a cart its currency. */
export type Maybe<T> = T | null | undefined;
export type MaybeString = Maybe<string>;
export type MaybeNumber = Maybe<number>;
/** Ids come as numbers from one server, as texts from the other, and as joined texts for several items. */
export type Id = Maybe<string | number>;

/** Nothing, or one value. An event with several facts takes them by name: an id looks like every other. */
type Details = readonly [] | readonly [details: unknown];

export type EventDefinition<Name extends string, Given extends Details> = {
  readonly name: Name;
  readonly parameters: (...details: Given) => EventParameters | undefined;
};

/**
 * One event: its name as it travels, and how its details become parameters.
 * No parameters at all (nothing returned) send the event bare.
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
