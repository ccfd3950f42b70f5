/** What the customer shares: Android takes a title and a text, iOS a URL. */
type Shared = { title: string; message: string } | { url: string };

export type ShareSheet = {
  /** Resolves even if the customer shares nothing. On Android, resolves as soon as the sheet opens. */
  open(shared: Shared): Promise<void>;
};
