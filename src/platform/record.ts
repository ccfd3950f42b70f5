type RecordEntry = {
  /** The module and its function, such as "firebaseAnalytics.logEvent". */
  operation: string;
  values: readonly unknown[];
  time: number;
};

// Limited, because a long session would fill the browser's memory.
const longestRecord = 5000;

let entries: RecordEntry[] = [];

/** Records the calls to the browser's fakes, so that testers can see what a phone would have sent. */
export const record = {
  add(operation: string, values: readonly unknown[]) {
    entries.push({ operation, values, time: Date.now() });
    if (entries.length > longestRecord) entries = entries.slice(-longestRecord / 2);
  },
  all: (): readonly RecordEntry[] => entries,
  /** The arguments of each call, oldest first. */
  of: (operation: string): readonly (readonly unknown[])[] =>
    entries.filter((entry) => entry.operation === operation).map((entry) => entry.values),
  clear() {
    entries = [];
  },
};
