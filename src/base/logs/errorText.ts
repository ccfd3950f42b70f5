import { maskForMonitoring, maskValues } from './masking';
import { toRecord, type UnknownRecord } from './unknownRecord';

function ownFields(error: unknown): UnknownRecord {
  // An `Error`'s name and message aren't copied here: `errorSummary` has them.
  return typeof error === 'object' && error !== null ? toRecord(maskValues({ ...error })) : {};
}

/** An error in one line, masked. */
export function errorSummary(error: unknown): string {
  try {
    if (typeof error !== 'object' || error === null || error instanceof Error) {
      return maskForMonitoring(String(error));
    }
    const { message } = toRecord(error);
    return typeof message === 'string'
      ? maskForMonitoring(message)
      : JSON.stringify(ownFields(error));
  } catch {
    return 'unreadable error';
  }
}

/** An error as text: its title and its masked fields as JSON. */
export function errorToText(error: unknown): string {
  try {
    const written =
      typeof error === 'object' && error !== null ? ownFields(error) : maskValues(error);
    return `${errorSummary(error)}: ${JSON.stringify(written)}`;
  } catch {
    return errorSummary(error);
  }
}

/** An error for a log's `extra`: its own fields, and the whole error as text. */
export function errorForLog(error: unknown): UnknownRecord {
  let fields: UnknownRecord = {};
  try {
    fields = ownFields(error);
  } catch {
    // The error's fields can't be read. `error_string` still describes the error.
  }
  return { ...fields, error_string: errorToText(error) };
}
