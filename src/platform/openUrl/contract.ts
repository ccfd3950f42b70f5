import type { Subscription } from '../subscription';

/** Opens links outside the app, and receives links that lead into it. */
export type OpenUrl = {
  canOpen(url: string): Promise<boolean>;
  /** Links with the app's own scheme come back through `onLink`. */
  open(url: string): Promise<void>;
  /** The link that started the app, if any. */
  initialLink(): Promise<string | null>;
  onLink(listener: (url: string) => void): Subscription;
};
