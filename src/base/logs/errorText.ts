import { maskForMonitoring, maskValues } from './masking';
import { toFields, type Fields } from './fields';

function ownFields(error: unknown): Fields {
  // Spread first: the copy of an error itself would repeat its name and message.
  return typeof error === 'object' && error !== null ? toFields(maskValues({ ...error })) : {};
}

/** What went wrong in one line, for the end of a log's message. */
export function errorTitle(error: unknown): string {
  try {
    if (typeof error !== 'object' || error === null || error instanceof Error) {
      return maskForMonitoring(String(error));
    }
    const { message } = toFields(error);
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
    return `${errorTitle(error)}: ${JSON.stringify(written)}`;
  } catch {
    return errorTitle(error);
  }
}

/** The form in which an error stands in a log's `extra`: its own fields, and all of it as text. */
export function errorForLog(error: unknown): Fields {
  let fields: Fields = {};
  try {
    fields = ownFields(error);
  } catch {
    // The text below says what can still be said.
  }
  return { ...fields, error_string: errorToText(error) };
}
