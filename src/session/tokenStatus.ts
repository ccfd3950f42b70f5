/** What the server's answers say about the token that is in force. */
export type TokenStatus = {
  /** When a silent login brought the token; null when the customer did. */
  renewedAt: number | null;
  /** When something was last answered that only the token's customer may ask. */
  answeredAt: number | null;
  /** The requests that were refused with it, and not answered since. */
  refused: readonly string[];
  /** The same of the token before. */
  refusedWithPreviousToken: readonly string[];
};

/** A renewal within this time after the last one waits, and the next one longer. */
const SHORTLY = 60_000;

export const unknownTokenStatus: TokenStatus = {
  renewedAt: null,
  answeredAt: null,
  refused: [],
  refusedWithPreviousToken: [],
};

/** Whether the token still held when a request was refused that was sent at this moment. */
export const isAnsweredSince = ({ answeredAt }: TokenStatus, moment: number): boolean =>
  answeredAt !== null && answeredAt >= moment;

/** Of a token that a silent login has brought in place of one that was doubted since then. */
export const renewedTokenStatus = (
  before: TokenStatus,
  doubtedSince: number,
  now: number,
): TokenStatus => ({
  renewedAt: now,
  // The one before still held, so the refusals were about the requests, and so are the next ones.
  answeredAt: isAnsweredSince(before, doubtedSince) ? now : null,
  refused: [],
  refusedWithPreviousToken: before.refused,
});

const without = (requests: readonly string[], request: string) =>
  requests.filter((other) => other !== request);

export const addAcceptedRequest = (
  tokenStatus: TokenStatus,
  { request, requiresLogin }: { request: string; requiresLogin: boolean },
  now: number,
): TokenStatus => ({
  ...tokenStatus,
  // What guests may ask, too, is answered without a look at the token.
  answeredAt: requiresLogin ? now : tokenStatus.answeredAt,
  refused: without(tokenStatus.refused, request),
  refusedWithPreviousToken: without(tokenStatus.refusedWithPreviousToken, request),
});

export const isJustRenewed = ({ renewedAt }: TokenStatus, now: number): boolean =>
  renewedAt !== null && now - renewedAt < SHORTLY;

/** Others are answered, and the last login has not helped these: another one would not, either. */
export const isRefusalUnrelatedToToken = (tokenStatus: TokenStatus): boolean =>
  tokenStatus.answeredAt !== null &&
  tokenStatus.refused.every((request) => tokenStatus.refusedWithPreviousToken.includes(request));
