/** Where the customer reads the letters of the shop. */
export type MailInbox = {
  /** Brings the phone's mail app to the front with its inbox, not with an empty letter. */
  open(): Promise<void>;
};
