import type { FieldErrors } from 'react-hook-form';

const LONGEST_PARAMETER = 100;

/** Yup's error type for a missing value. Analytics gets "required" instead, as for an empty value. */
const NEVER_GIVEN = 'optionality';

/** The fields with errors, and the type of each error, for analytics. */
export const createErrorParamString = (errors: FieldErrors): string =>
  Object.entries(errors)
    .map(([field, error]) => {
      const type = String(error?.type);
      return `${field}:${type === NEVER_GIVEN ? 'required' : type}`;
    })
    .join(',')
    .slice(0, LONGEST_PARAMETER);
