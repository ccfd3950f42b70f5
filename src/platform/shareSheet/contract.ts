/** What the customer hands on; Android takes a title and a text, iOS a link. */
type Shared = { title: string; message: string } | { url: string };

/** The phone's own sheet for sending something to others. */
export type ShareSheet = {
  /** Ends when the sheet has closed, shared or not. */
  open(shared: Shared): Promise<void>;
};
