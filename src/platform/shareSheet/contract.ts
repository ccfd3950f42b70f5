/** What the customer shares: Android takes a title and a text, iOS a URL. */
type Shared = { title: string; message: string } | { url: string };

/** The phone's own share sheet. */
export type ShareSheet = {
  /** Resolves when the sheet has closed, whether or not the customer has shared anything. */
  open(shared: Shared): Promise<void>;
};
