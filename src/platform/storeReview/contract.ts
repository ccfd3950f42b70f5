/** The app store's own review prompt. */
export type StoreReview = {
  isAvailable(): Promise<boolean>;
  /** True if the store has accepted the request. The store decides whether it shows the prompt. */
  request(): Promise<boolean>;
};
