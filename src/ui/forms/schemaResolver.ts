import { yupResolver } from '@hookform/resolvers/yup';
import type { FieldValues, Resolver } from 'react-hook-form';
import type { AnyObject, ObjectSchema } from 'yup';

/** Lets a form check its values against a schema and submit the schema's output. */
export const schemaResolver = <Values extends FieldValues>(
  schema: ObjectSchema<Values, AnyObject, unknown>,
): Resolver<Values> =>
  // `yupResolver` infers a type from the schema that TypeScript can't match with `Values`.
  yupResolver(schema) as unknown as Resolver<Values>;
