import { useEffect } from 'react';
import {
  type DefaultValues,
  type FieldPath,
  type FieldValues,
  useForm,
  type ValidationMode,
} from 'react-hook-form';
import type { AnyObject, ObjectSchema } from 'yup';

import { useTranslation } from '../../i18n/useTranslation';
import { schemaResolver } from './schemaResolver';

export type SchemaFormOptions<Values extends FieldValues> = {
  defaultValues?: DefaultValues<Values>;
  validationSchema: ObjectSchema<Values, AnyObject, unknown>;
  validationMode?: keyof ValidationMode;
};

/** A form that is validated by a schema. If the language changes, so do the errors on the screen. */
export const useSchemaForm = <Values extends FieldValues>({
  defaultValues,
  validationSchema,
  validationMode,
}: SchemaFormOptions<Values>) => {
  const methods = useForm<Values>({
    defaultValues,
    mode: validationMode,
    resolver: schemaResolver(validationSchema),
  });
  const { getErrors, trigger } = methods;
  const { t } = useTranslation();

  useEffect(() => {
    const fieldsWithMessage = Object.keys(getErrors()) as FieldPath<Values>[];
    if (fieldsWithMessage.length > 0) {
      void trigger(fieldsWithMessage);
    }
  }, [getErrors, t, trigger]);

  return methods;
};
