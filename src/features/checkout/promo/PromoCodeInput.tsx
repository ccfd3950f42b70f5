import { useEffect, useEffectEvent } from 'react';
import { useWatch } from 'react-hook-form';

import { useTranslation } from '../../../i18n/useTranslation';
import { SubmitTextField } from '../../../ui/forms/SubmitTextField';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';

type PromoCodeValues = { promoCode: string };

type PromoCodeInputProps = {
  /** A code that was applied can't be edited, only removed. */
  appliedCode: string | undefined;
  typedCode: string;
  hasError: boolean;
  onChange: (text: string) => void;
  onSubmit: (values: PromoCodeValues) => void;
};

const usePromoCodeInput = ({ appliedCode, typedCode, hasError, onChange }: PromoCodeInputProps) => {
  const { setError, clearErrors, setValue } = useEnclosingForm<PromoCodeValues>();
  const value: unknown = useWatch({ name: 'promoCode' });

  useEffect(() => {
    // Only marks the field: the screen shows the message below it.
    if (hasError) setError('promoCode', { type: 'refused' });
    else clearErrors('promoCode');
  }, [hasError, typedCode, setError, clearErrors]);
  useEffect(() => {
    // If the code couldn't be removed, it appears in the field again.
    setValue('promoCode', appliedCode ?? '');
  }, [appliedCode, setValue]);

  // The text field's clear button doesn't call `onChange`, so this watches the field's value.
  const forget = useEffectEvent(() => {
    if (typedCode !== '') onChange('');
  });
  useEffect(() => {
    if (value === '') forget();
  }, [value]);
};

export function PromoCodeInput(props: PromoCodeInputProps) {
  const { t } = useTranslation();
  const { appliedCode, onChange, onSubmit } = props;
  usePromoCodeInput(props);
  return (
    <SubmitTextField
      name="promoCode"
      label={t('promoCode.navigationTitle')}
      hiddenLabel
      autoCapitalize="characters"
      autoComplete="off"
      autoCorrect={false}
      autoFocus={!appliedCode}
      editable={!appliedCode}
      onSubmit={onSubmit}
      onChange={({ nativeEvent }) => onChange(nativeEvent.text)}
    />
  );
}
