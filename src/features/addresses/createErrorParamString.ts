import type { FieldErrors } from 'react-hook-form';

const LONGEST_PARAMETER = 100;

/** The schema's name for a value that was never there; analytics knows it as missing, like an empty one. */
const NEVER_GIVEN = 'optionality';

/** Which fields were wrong and how, as analytics takes it. */
export const createErrorParamString = (errors: FieldErrors): string =>
  Object.entries(errors)
    .map(([field, error]) => {
      const type = String(error?.type);
      return `${field}:${type === NEVER_GIVEN ? 'required' : type}`;
    })
    .join(',')
    .slice(0, LONGEST_PARAMETER);
