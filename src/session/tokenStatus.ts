/** What the server's responses say about the current token. */
export type TokenStatus = {
  /**
   * The time of the silent login that has returned this token. Null if the token comes from any other login.
   */
  renewedAt: number | null;
  /** The time of the last successful request that needs a login. */
  answeredAt: number | null;
  /** Operations that were refused with this token, and haven't succeeded since. */
  refused: readonly string[];
  /** The same for the previous token. */
  refusedWithPreviousToken: readonly string[];
};

/** In milliseconds. If the last renewal is more recent than this, the next one waits for the backoff. */
const RENEWAL_COOLDOWN = 60_000;

export const unknownTokenStatus: TokenStatus = {
  renewedAt: null,
  answeredAt: null,
  refused: [],
  refusedWithPreviousToken: [],
};

/** Whether the server has accepted the token since `moment`. */
export const isAnsweredSince = ({ answeredAt }: TokenStatus, moment: number): boolean =>
  answeredAt !== null && answeredAt >= moment;

/**
 * The status of a token from a silent login. `refusedRequestSentAt` is the time of the request that was
 * refused with the old token.
 */
export const renewedTokenStatus = (
  before: TokenStatus,
  refusedRequestSentAt: number,
  now: number,
): TokenStatus => ({
  renewedAt: now,
  // If the old token was accepted after the refused request, the new token counts as accepted at once.
  answeredAt: isAnsweredSince(before, refusedRequestSentAt) ? now : null,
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
  // A request that guests may send proves nothing: the server doesn't check its token.
  answeredAt: requiresLogin ? now : tokenStatus.answeredAt,
  refused: without(tokenStatus.refused, request),
  refusedWithPreviousToken: without(tokenStatus.refusedWithPreviousToken, request),
});

export const isJustRenewed = ({ renewedAt }: TokenStatus, now: number): boolean =>
  renewedAt !== null && now - renewedAt < RENEWAL_COOLDOWN;

/** True if a new login wouldn't help: the token works, and the same requests failed with the previous one. */
export const isRefusalUnrelatedToToken = (tokenStatus: TokenStatus): boolean =>
  tokenStatus.answeredAt !== null &&
  tokenStatus.refused.every((request) => tokenStatus.refusedWithPreviousToken.includes(request));
