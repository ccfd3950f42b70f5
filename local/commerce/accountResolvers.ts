/*
 * Answers the account operations: login, logout, registration, preferences and the address book.
 * All of them read and change the customers in the shared `state`, so a change is visible to the
 * next request. Operations on a customer's own data first get that customer from the session, and
 * only then touch anything. Login and registration both end in `openSession`, which makes the
 * token for later requests.
 */
import type { AddressInput } from '../../src/data/commerce/generated';
import { isCompleteAddress } from './addressForms';
import type { CommerceState, Customer } from './commerceState';
import { refusal } from './refusal';
import type { CommerceResolvers } from './resolvers';
import type { Session } from './session';
import { createSessionToken } from './sessionToken';

type OfAddress = { customerId: number; addressId: number };

export function createAccountResolvers(state: CommerceState): CommerceResolvers {
  const { customers, shop } = state;
  const findByEmail = (email: string) =>
    customers.find((customer) => customer.email === email.trim().toLowerCase());
  // The token is made from the shop's clock, not the system's, so it follows the time that the
  // shop is set to.
  const openSession = ({ id, email }: Customer) => ({
    customerId: id,
    email,
    ...createSessionToken(id, email, shop.clock.now()),
  });

  // Searches only this customer's addresses. The id of someone else's address is refused just like
  // an unknown one.
  const findAddress = (customer: Customer, addressId: number) => {
    const address = customer.addresses.find(({ id }) => id === addressId);
    if (!address) throw refusal('NotFound', 'Address not found');
    return address;
  };
  /**
   * A customer has at most one default address for billing, and one for shipping. A new default replaces the
   * old one.
   */
  const save = (customer: Customer, id: number, given: AddressInput) => {
    // A flag that is left out counts as false, so an update without it ends the address's role as
    // default.
    const { defaultBilling = false, defaultShipping = false } = given;
    // The order matters: the nulls fill in fields that `given` leaves out, while the id and the
    // flags come after it and win.
    const address = {
      address2: null,
      address3: null,
      phone: null,
      stateCode: null,
      ...given,
      id,
      defaultBilling,
      defaultShipping,
      isValidAddress: isCompleteAddress(given),
    };
    // Clears a flag only if the new address claims it. This may also touch the old version of the
    // same address, which is replaced below.
    for (const other of customer.addresses) {
      if (defaultBilling) other.defaultBilling = false;
      if (defaultShipping) other.defaultShipping = false;
    }
    // An unknown id gives -1, and the address goes to the end of the list. A known one is replaced
    // in its place, so the order of the list stays the same.
    const at = customer.addresses.findIndex((one) => one.id === id);
    customer.addresses.splice(at < 0 ? customer.addresses.length : at, 1, address);
    return address;
  };

  return {
    Query: {
      getCustomer: ({ customerId }: { customerId: number }, session: Session) => {
        const { email, addresses, privateSaleTags } = session.require(customerId);
        return {
          email,
          salesEligibilityTags: privateSaleTags,
          listAddress: { collection: addresses, total: addresses.length },
        };
      },
      getMaintenanceStatus: () => ({ status: false, timeInterval: 10 }),
    },
    Mutation: {
      doLogin: ({ email, password }: { email: string; password: string }) => {
        const customer = findByEmail(email);
        // An unknown e-mail and a wrong password get the same refusal, so the answer doesn't tell
        // which of them was wrong.
        if (!customer || customer.password !== password) {
          throw refusal('NotFound', 'No account has this e-mail and password');
        }
        return openSession(customer);
      },
      doLogout: ({ token }: { token: string }) => {
        state.endedSessions.add(token);
        return true;
      },
      createAccount: (args: {
        email: string;
        password: string;
        confirmPassword: string;
        gender: string;
      }) => {
        // Both checks come before the customer is made, so a refusal uses no id and leaves the
        // list alone.
        if (findByEmail(args.email)) throw refusal('Conflict', 'This e-mail has an account');
        if (args.password !== args.confirmPassword) {
          throw refusal('BadRequest', 'The passwords differ');
        }
        // The e-mail is stored trimmed and in lower case, the form that `findByEmail` compares
        // with. Stored in another form, it would never be found.
        const customer: Customer = {
          id: state.nextId(),
          email: args.email.trim().toLowerCase(),
          password: args.password,
          gender: args.gender,
          levelId: '1',
          privateSaleTags: [],
          addresses: [],
          cards: [],
          wishlist: [],
          orders: [],
          returns: [],
        };
        customers.push(customer);
        return openSession(customer);
      },
      // Also true if no account has this e-mail.
      resetPassword: () => true,
      setPreferences: (
        { preferences }: { preferences: { gender?: string | null } },
        session: Session,
      ) => {
        const customer = session.require();
        // A missing or null gender keeps the present one.
        customer.gender = preferences.gender ?? customer.gender;
        return true;
      },
      // The session is checked before `nextId` runs, because arguments are evaluated from left to
      // right.
      createAddress: (args: { customerId: number; addressParam: AddressInput }, session: Session) =>
        save(session.require(args.customerId), state.nextId(), args.addressParam),
      updateAddress: (args: OfAddress & { addressParam: AddressInput }, session: Session) => {
        const customer = session.require(args.customerId);
        // `findAddress` has to come first: `save` would add an address with an unknown id as a new
        // one instead of refusing it.
        return save(customer, findAddress(customer, args.addressId).id, args.addressParam);
      },
      deleteAddress: ({ customerId, addressId }: OfAddress, session: Session) => {
        const customer = session.require(customerId);
        const address = findAddress(customer, addressId);
        customer.addresses = customer.addresses.filter((one) => one !== address);
        return true;
      },
    },
  };
}
