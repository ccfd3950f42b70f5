import type { Subscription } from '../subscription';

/** Android's back button. The newest listener is called first. If no listener acts, the app goes back. */
export type BackKey = {
  /** The listener returns true if it has acted. */
  addListener(listener: () => boolean): Subscription;
};
