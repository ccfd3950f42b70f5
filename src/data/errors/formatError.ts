function messageOf(error: unknown): string {
  if (typeof error !== 'object' || error === null || !('message' in error)) return '';
  return error.message ? String(error.message) : '';
}

const capitalized = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** The text under a form field, taken from React Hook Form's error. */
export function formatError(
  error: object | null | undefined,
  showNestedErrors = true,
  capitalize = true,
): string | undefined {
  if (!error) return undefined;
  const nested = Object.entries(error).find(([name]) => !['ref', 'type', 'message'].includes(name));
  const message = messageOf(error) || (showNestedErrors && nested ? messageOf(nested[1]) : '');
  if (!message) return undefined;
  return capitalize ? capitalized(message) : message;
}
