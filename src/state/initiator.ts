import { createListeners } from '../base/listeners';
import { getFocusedScreenKey } from '../navigation/getFocusedScreenKey';

const customerChange = createListeners();
let customerChanges = 0;

/**
 * Call this when the customer logs out or another one logs in. From then on, late answers to the previous
 * customer's requests are ignored.
 */
export const notifyCustomerChange = (): void => {
  customerChanges += 1;
  customerChange.notify();
};

/** Notifies when the result of `isSameCustomer` changes. */
export const onCustomerChange = customerChange.subscribe;

/** The customer and the screen that sent a request, to be checked when its answer arrives. */
export type Initiator = {
  /** Stays true if a guest logs in, or if the customer's session expires. */
  isSameCustomer: () => boolean;
  /** Whether the same customer is still on the screen that sent the request. */
  isStillOnScreen: () => boolean;
};

type Screen = { isFocused: () => boolean };

/** Without `screen`, the focused screen counts. */
export function captureInitiator(screen?: Screen): Initiator {
  const before = customerChanges;
  const screenBefore = getFocusedScreenKey();
  const isSameCustomer = () => customerChanges === before;
  const isInFront = screen
    ? () => screen.isFocused()
    : () => getFocusedScreenKey() === screenBefore;
  return { isSameCustomer, isStillOnScreen: () => isSameCustomer() && isInFront() };
}
