import { createListeners } from '../base/listeners';
import { getFocusedScreenKey } from '../navigation/getFocusedScreenKey';

const customerChange = createListeners();
let customerChanges = 0;

/** Somebody logs out, or another customer logs in. Answers for the last one no longer act. */
export const notifyCustomerChange = (): void => {
  customerChanges += 1;
  customerChange.notify();
};

/** Tells when the customer has changed, for what `isSameCustomer` says. */
export const onCustomerChange = customerChange.subscribe;

/** Who asked for something, and where. Noted at the press, and asked when the answer is there. */
export type Initiator = {
  /**
   * A guest who logs in is still the same customer, with the same bag. So is somebody whose session has
   * ended by itself.
   */
  isSameCustomer: () => boolean;
  /** The same customer, still before the screen that asked. */
  isStillOnScreen: () => boolean;
};

type Screen = { isFocused: () => boolean };

/** Without a screen of its own, whatever is in front at the press has asked. */
export function captureInitiator(screen?: Screen): Initiator {
  const before = customerChanges;
  const screenBefore = getFocusedScreenKey();
  const isSameCustomer = () => customerChanges === before;
  const isInFront = screen
    ? () => screen.isFocused()
    : () => getFocusedScreenKey() === screenBefore;
  return { isSameCustomer, isStillOnScreen: () => isSameCustomer() && isInFront() };
}
