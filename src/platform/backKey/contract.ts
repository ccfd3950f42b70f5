import type { Subscription } from '../subscription';

/** Android's back key. The newest listener is asked first, and the key leads back when nobody acts. */
export type BackKey = {
  /** The listener says whether it has acted. */
  addListener(listener: () => boolean): Subscription;
};
