import { formatError } from '../../data/errors/formatError';

/**
 * Tells screen readers about a field's error. Browsers read out the message under the field. Phones have no
 * `aria-invalid`, so they get the error as a hint.
 */
export const errorProps = (error: object | null | undefined, messageID: string) => ({
  'aria-invalid': Boolean(error),
  'aria-describedby': messageID,
  accessibilityHint: formatError(error),
});
