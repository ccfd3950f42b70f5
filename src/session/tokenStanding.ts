/** What the server's answers say about the token that is in force. */
export type TokenStanding = {
  /** When a silent login brought the token; null when the customer did. */
  renewedAt: number | null;
  /** When something was last answered that only the token's customer may ask. */
  answeredAt: number | null;
  /** The requests that were refused with it, and not answered since. */
  refused: readonly string[];
  /** The same of the token before. */
  refusedBefore: readonly string[];
};

/** A renewal within this time after the last one waits, and the next one longer. */
const SHORTLY = 60_000;

export const unknownStanding: TokenStanding = {
  renewedAt: null,
  answeredAt: null,
  refused: [],
  refusedBefore: [],
};

/** Whether the token still held when a request was refused that was sent at this moment. */
export const isAnsweredSince = ({ answeredAt }: TokenStanding, moment: number): boolean =>
  answeredAt !== null && answeredAt >= moment;

/** Of a token that a silent login has brought in place of one that was doubted since then. */
export const renewedStanding = (
  before: TokenStanding,
  doubtedSince: number,
  now: number,
): TokenStanding => ({
  renewedAt: now,
  // The one before still held, so the refusals were about the requests, and so are the next ones.
  answeredAt: isAnsweredSince(before, doubtedSince) ? now : null,
  refused: [],
  refusedBefore: before.refused,
});

const without = (requests: readonly string[], request: string) =>
  requests.filter((other) => other !== request);

export const afterAnswer = (
  standing: TokenStanding,
  { request, isCustomersOwn }: { request: string; isCustomersOwn: boolean },
  now: number,
): TokenStanding => ({
  ...standing,
  // What guests may ask, too, is answered without a look at the token.
  answeredAt: isCustomersOwn ? now : standing.answeredAt,
  refused: without(standing.refused, request),
  refusedBefore: without(standing.refusedBefore, request),
});

export const isJustRenewed = ({ renewedAt }: TokenStanding, now: number): boolean =>
  renewedAt !== null && now - renewedAt < SHORTLY;

/** Others are answered, and the last login has not helped these: another one would not, either. */
export const areOnlyRequestsRefused = (standing: TokenStanding): boolean =>
  standing.answeredAt !== null &&
  standing.refused.every((request) => standing.refusedBefore.includes(request));
