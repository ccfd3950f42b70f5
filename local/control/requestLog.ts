import type { LocalServerName } from './answers';

export type LoggedRequest = {
  server: LocalServerName;
  operation: string;
  variables: unknown;
  headers: Record<string, string>;
  /** By the shop's clock. */
  receivedAt: string;
  /** Whether a switch answered instead of the server. */
  isSwitched: boolean;
};

/** Enough for any test. Without a limit, a shop that runs for days would fill the memory. */
const LENGTH = 1000;

export function createRequestLog() {
  let entries: LoggedRequest[] = [];
  return {
    add: (entry: LoggedRequest) => {
      entries = [...entries.slice(1 - LENGTH), entry];
    },
    list: (operation: string | null) =>
      operation ? entries.filter((entry) => entry.operation === operation) : entries,
  };
}

export type RequestLog = ReturnType<typeof createRequestLog>;
