import { createListeners } from '../base/listeners';
import { screenInFront } from '../navigation/screenInFront';

const departure = createListeners();
let departures = 0;

/** Somebody logs out, or another customer logs in. Answers for the last one no longer act. */
export const endCustomer = (): void => {
  departures += 1;
  departure.notify();
};

/** Tells when the customer has changed, for what `isCustomer` says. */
export const onCustomerEnd = departure.subscribe;

/** Who asked for something, and where. Noted at the press, and asked when the answer is there. */
export type Asker = {
  /**
   * A guest who logs in is still the same customer, with the same bag. So is somebody whose session has
   * ended by itself.
   */
  isCustomer: () => boolean;
  /** The same customer, still before the screen that asked. */
  isHere: () => boolean;
};

type Screen = { isFocused: () => boolean };

/** Without a screen of its own, whatever is in front at the press has asked. */
export function noteAsker(screen?: Screen): Asker {
  const before = departures;
  const asking = screenInFront();
  const isCustomer = () => departures === before;
  const isInFront = screen ? () => screen.isFocused() : () => screenInFront() === asking;
  return { isCustomer, isHere: () => isCustomer() && isInFront() };
}
