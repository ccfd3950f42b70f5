import type { FieldErrors } from 'react-hook-form';

const LONGEST_PARAMETER = 100;

/** Which fields were wrong and how, as analytics takes it. */
export const createErrorParamString = (errors: FieldErrors): string =>
  Object.entries(errors)
    .map(([field, error]) => `${field}:${String(error?.type)}`)
    .join(',')
    .slice(0, LONGEST_PARAMETER);
