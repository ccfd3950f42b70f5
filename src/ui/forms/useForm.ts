import { useEffect, useEffectEvent, useRef } from 'react';
import type { FieldErrors, FieldValues } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { useNotification } from '../toasts/notifications';
import { type SchemaFormOptions, useSchemaForm } from './useSchemaForm';

export type FormOptions<Values extends FieldValues> = SchemaFormOptions<Values> & {
  /** Shows errors before the first submit, for a stored record that may be invalid. */
  validateOnLoad?: boolean;
  /** Set it while a part of the schema is missing: the submit button then calls this instead. */
  onEarlySubmit?: () => void;
  /** Submits the form when this becomes true. */
  isSubmitDue?: boolean;
  /** Gets the schema's output: trimmed, with defaults filled in. */
  onSubmit: (values: Values) => void;
  onSubmitButtonPressCallback?: (errors: FieldErrors<Values>) => void;
};

export const useForm = <Values extends FieldValues>({
  validateOnLoad = false,
  onEarlySubmit,
  isSubmitDue = false,
  onSubmit,
  onSubmitButtonPressCallback,
  ...schemaOptions
}: FormOptions<Values>) => {
  const methods = useSchemaForm(schemaOptions);
  const { reset, trigger } = methods;

  const wasChecked = useRef(false);
  const defaultContent = JSON.stringify(schemaOptions.defaultValues);
  useEffect(() => {
    if (!validateOnLoad) {
      return;
    }
    reset(defaultContent && JSON.parse(defaultContent));
    if (!wasChecked.current) {
      wasChecked.current = true;
      void trigger();
    }
  }, [defaultContent, reset, trigger, validateOnLoad]);

  const { dismissResultNotifications } = useNotification();
  const submit = async () => {
    // If validation fails, an old toast must not cover the field's error.
    dismissResultNotifications();
    let errors: FieldErrors<Values> = {};
    await methods.handleSubmit(
      (values) => {
        if (Keyboard.isVisible()) {
          Keyboard.dismiss();
        }
        onSubmit(values);
      },
      (found) => {
        errors = found;
      },
    )();
    onSubmitButtonPressCallback?.(errors);
  };

  const submitPostponed = useEffectEvent(submit);
  useEffect(() => {
    if (isSubmitDue) void submitPostponed();
  }, [isSubmitDue]);
  const onSubmitButtonPress = onEarlySubmit ?? (() => void submit());

  return { methods, onSubmitButtonPress };
};
