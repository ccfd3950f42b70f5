/** What the customer shares: Android takes a title and a text, iOS a URL. */
type Shared = { title: string; message: string } | { url: string };

/** The phone's own share sheet. */
export type ShareSheet = {
  /**
   * Resolves whether or not the customer shares anything: on iOS when the sheet has closed, on Android as
   * soon as it opens.
   */
  open(shared: Shared): Promise<void>;
};
