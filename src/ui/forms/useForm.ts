import { useEffect, useEffectEvent, useRef } from 'react';
import type { FieldErrors, FieldValues } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { useNotification } from '../toasts/notifications';
import { type SchemaFormOptions, useSchemaForm } from './useSchemaForm';

export type FormOptions<Values extends FieldValues> = SchemaFormOptions<Values> & {
  /** Checks a stored record as soon as it is shown. */
  validateOnLoad?: boolean;
  /** The schema isn't complete yet: a press counts once it is. */
  isPostponed?: boolean;
  onPostponed?: () => void;
  /** Gets the schema's output: trimmed, with defaults filled in. */
  onSubmit: (values: Values) => void;
  onSubmitButtonPressCallback?: (errors: FieldErrors<Values>) => void;
};

export const useForm = <Values extends FieldValues>({
  validateOnLoad = false,
  isPostponed = false,
  onPostponed,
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

  const { withdrawReports } = useNotification();
  const submit = async () => {
    // Also when a field is wrong: the last answer must not stand over it.
    withdrawReports();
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

  const isPressed = useRef(false);
  const submitPostponed = useEffectEvent(() => {
    if (isPressed.current) void submit();
    isPressed.current = false;
  });
  useEffect(() => {
    if (!isPostponed) submitPostponed();
  }, [isPostponed]);
  const onSubmitButtonPress = () => {
    if (!isPostponed) return void submit();
    isPressed.current = true;
    onPostponed?.();
  };

  return { methods, onSubmitButtonPress };
};
