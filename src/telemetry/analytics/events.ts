/*
 * Merges the groups of events into one table and derives two lookups from it: from a member's name
 * to the sent name, and from the sent name to the parameter builder. The types come from the same
 * table, so an event added to a group appears in all of them.
 */
import type { EventDefinition, EventParameters } from './defineEvent';
import { accountAndOrderEvents } from './events/accountAndOrders';
import { bagAndWishlistEvents } from './events/bagAndWishlist';
import { checkoutEvents } from './events/checkout';
import { homeEvents } from './events/home';
import { listingEvents } from './events/listing';
import { orderPlacementEvents } from './events/orderPlacement';
import { paymentAndAddressEvents } from './events/paymentAndAddress';
import { productEvents } from './events/product';

/**
 * If two groups use the same member name, the later group wins without an error.
 */
const definitions = {
  ...homeEvents,
  ...listingEvents,
  ...productEvents,
  ...bagAndWishlistEvents,
  ...checkoutEvents,
  ...orderPlacementEvents,
  ...paymentAndAddressEvents,
  ...accountAndOrderEvents,
};

type Definitions = typeof definitions;
type EventNames = { readonly [Member in keyof Definitions]: Definitions[Member]['name'] };
export type EventName = EventNames[keyof EventNames];

/**
 * Keyed by the sent name: 'login' maps to a list of one attempt, 'logout' to an empty list.
 */
export type EventArguments = {
  [Member in keyof Definitions as Definitions[Member]['name']]: Parameters<
    Definitions[Member]['parameters']
  >;
};

type ParameterBuilders = {
  readonly [Name in EventName]: (...details: EventArguments[Name]) => EventParameters | undefined;
};

/**
 * `never` lets builders with different arguments share one array.
 */
const entries: [string, EventDefinition<string, never>][] = Object.entries(definitions);

// The casts are needed because `fromEntries` loses the names' types.
export const EventType = Object.fromEntries(
  entries.map(([member, { name }]) => [member, name]),
) as EventNames;
export const getParams = Object.fromEntries(
  entries.map(([, { name, parameters }]) => [name, parameters]),
) as ParameterBuilders;
