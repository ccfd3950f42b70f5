import { formatError } from '../../data/errors/formatError';

/**
 * What screen readers learn of a field's error: browsers by the message that stands under the field, phones by
 * a hint, because they know no invalid state.
 */
export const errorProps = (error: object | null | undefined, messageID: string) => ({
  'aria-invalid': Boolean(error),
  'aria-describedby': messageID,
  accessibilityHint: formatError(error),
});
