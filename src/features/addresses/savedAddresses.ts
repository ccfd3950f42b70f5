import type { AddressFragment } from '../../data/commerce/generated';

/** An entry of the customer's address book. */
export type Address = AddressFragment;
