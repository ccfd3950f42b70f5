import { checkMembers, isRecord } from './checkMembers';
import type { MemberChecks } from './checkMembers';
import { checkOperationName } from './operationNames';

export type LocalServerName = 'catalogue' | 'commerce';

/**
 * How the next requests of an operation are answered. Without `data`, `refusal`, `status` or `noAnswer`, the
 * server answers as usual, after the delays.
 */
export type NextAnswer = {
  /** The operation's exact name, or "*" for any. */
  operation: string;
  /** If missing, the answer applies to both servers. */
  server?: LocalServerName;
  /** How many requests get this answer. The default is 1, and 0 means all requests until the next reset. */
  times?: number;
  /** Milliseconds before the shop carries out the request. */
  delay?: number;
  /**
   * When to wait for `release`: before the shop carries out the request ("request"), or before it answers
   * ("answer").
   */
  held?: 'request' | 'answer';
  /** Whether the shop still carries out the request if its answer is replaced or dropped. */
  done?: boolean;
  /** Milliseconds between carrying out the request and sending the answer. */
  answerDelay?: number;
  /** The answer's data, by root field. */
  data?: Record<string, unknown>;
  /** A GraphQL error in the form of the commerce API. */
  refusal?: {
    message: string;
    errorType?: string;
    errorInfo?: unknown;
    data?: unknown;
    path?: (string | number)[];
  };
  /** An HTTP status with no GraphQL answer, such as 504. */
  status?: number;
  /** The connection closes without an answer. */
  noAnswer?: boolean;
};

const isDuration = (value: unknown) => typeof value === 'number' && value >= 0;

const CHECKS: MemberChecks<NextAnswer> = {
  operation: (value) => typeof value === 'string' && value !== '',
  server: (value) => value === 'catalogue' || value === 'commerce',
  times: (value) => Number.isInteger(value) && Number(value) >= 0,
  delay: isDuration,
  held: (value) => value === 'request' || value === 'answer',
  done: (value) => typeof value === 'boolean',
  answerDelay: isDuration,
  data: isRecord,
  refusal: (value) => isRecord(value) && typeof value.message === 'string',
  status: (value) => Number.isInteger(value) && Number(value) >= 200 && Number(value) <= 599,
  noAnswer: (value) => typeof value === 'boolean',
};

export function parseNextAnswer(value: unknown): NextAnswer {
  const answer = checkMembers('Next answers', value, CHECKS);
  if (!answer.operation) throw new Error('A next answer names its "operation"');
  checkOperationName(answer.operation);
  const { done, data, refusal, status, noAnswer } = answer;
  if (done && !data && !refusal && !status && !noAnswer) {
    throw new Error('"done" goes with the answer that the app gets instead, such as "noAnswer"');
  }
  return answer;
}

export type NextAnswers = {
  add(answer: NextAnswer): void;
  /** Returns the first answer that was set for this request, and counts it as used. */
  take(server: LocalServerName, operation: string): NextAnswer | undefined;
  waiting(): readonly NextAnswer[];
  /** Resolves at the next `release` of the operation. */
  hold(operation: string): Promise<void>;
  /** Continues the held requests of one operation, or of all. Returns how many there were. */
  release(operation?: string): number;
};

export function createNextAnswers(): NextAnswers {
  let entries: { answer: NextAnswer; left: number }[] = [];
  let held: { operation: string; letGo: () => void }[] = [];
  return {
    add: (answer) => {
      entries.push({ answer, left: answer.times === 0 ? Infinity : (answer.times ?? 1) });
    },
    take: (server, operation) => {
      const entry = entries.find(
        ({ answer }) =>
          (answer.operation === '*' || answer.operation === operation) &&
          (answer.server === undefined || answer.server === server),
      );
      if (!entry) return undefined;
      entry.left -= 1;
      if (entry.left <= 0) entries = entries.filter((one) => one !== entry);
      return entry.answer;
    },
    waiting: () => entries.map(({ answer }) => answer),
    hold: (operation) => new Promise((letGo) => held.push({ operation, letGo })),
    release: (operation) => {
      const released = held.filter((one) => !operation || one.operation === operation);
      held = held.filter((one) => !released.includes(one));
      released.forEach(({ letGo }) => letGo());
      return released.length;
    },
  };
}
