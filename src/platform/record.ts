type RecordEntry = {
  /** Facility and operation, such as "firebaseAnalytics.logEvent". */
  operation: string;
  values: readonly unknown[];
  time: number;
};

// An afternoon of scrolling must not fill the browser's memory.
const longestRecord = 5000;

let entries: RecordEntry[] = [];

/** The calls to the browser's stand-ins: nothing leaves the machine, but a tester can look it up. */
export const record = {
  add(operation: string, values: readonly unknown[]) {
    entries.push({ operation, values, time: Date.now() });
    if (entries.length > longestRecord) entries = entries.slice(-longestRecord / 2);
  },
  all: (): readonly RecordEntry[] => entries,
  /** The values of each call, oldest first. */
  of: (operation: string): readonly (readonly unknown[])[] =>
    entries.filter((entry) => entry.operation === operation).map((entry) => entry.values),
  clear() {
    entries = [];
  },
};
