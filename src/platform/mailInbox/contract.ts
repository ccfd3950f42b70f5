export type MailInbox = {
  /** Opens the inbox, not a new message. */
  open(): Promise<void>;
};
