import { useEffect, useEffectEvent, useState } from 'react';
import { useFormState } from 'react-hook-form';
import type { View } from 'react-native';

import { EAddressField } from '../../../ui/forms/fieldNames';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';
import { useAutoScroll } from '../../../ui/layout/AutoScrollProvider';

/**
 * The fields in their usual order, from top to bottom. The shop's layout for a country may have another
 * order.
 */
const SCROLLED_FIELDS = Object.values(EAddressField).filter(
  (field) => field !== EAddressField.ADDRESS2,
);

/** Scrolls to the first field with an error. Returns a function that makes the `ref` of each field. */
export const useScrollToError = () => {
  const { control } = useEnclosingForm();
  const { errors, submitCount } = useFormState({ control });
  const { scrollToRef } = useAutoScroll();
  const [views] = useState(() => new Map<EAddressField, View | null>());

  const scroll = useEffectEvent(() => {
    const first = SCROLLED_FIELDS.find((field) => errors[field]);
    if (first) scrollToRef({ current: views.get(first) ?? null });
  });
  // Scrolls only after a submit or when errors first appear. A customer who corrects one field must not be
  // moved to the next error.
  const hasErrors = SCROLLED_FIELDS.some((field) => errors[field]);
  useEffect(() => {
    if (hasErrors) scroll();
  }, [hasErrors, submitCount]);

  return (field: EAddressField | undefined) => (view: View | null) => {
    if (field) views.set(field, view);
  };
};
