import { useEffect, useEffectEvent } from 'react';
import { useWatch } from 'react-hook-form';

import { useTranslation } from '../../../i18n/useTranslation';
import { SubmitTextField } from '../../../ui/forms/SubmitTextField';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';

type PromoCodeValues = { promoCode: string };

type PromoCodeInputProps = {
  /** It can only be removed. */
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
    // What is wrong stands under the field, with a link.
    if (hasError) setError('promoCode', { type: 'refused' });
    else clearErrors('promoCode');
  }, [hasError, typedCode, setError, clearErrors]);
  useEffect(() => {
    // It returns when its removal was never answered.
    setValue('promoCode', appliedCode ?? '');
  }, [appliedCode, setValue]);

  // The field's own clear button calls no handler.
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
