import { FormProvider } from 'react-hook-form';
import type { TextInputProps } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { AddressPredictionTextInput } from './AddressPredictionTextInput';
import {
  type PredictionSearch,
  useAddressPredictionContainer,
} from './useAddressPredictionContainer';

export type AddressPredictionContainerProps = PredictionSearch & {
  textInputProps?: Pick<TextInputProps, 'onSubmitEditing'>;
};

export function AddressPredictionContainer({
  textInputProps,
  ...search
}: AddressPredictionContainerProps) {
  const { t } = useTranslation();
  const { form, isLatin, predictions, hasNoResult, handlePredictionSelect } =
    useAddressPredictionContainer(search);
  return (
    <FormProvider {...form}>
      <AddressPredictionTextInput
        name="street"
        predictions={predictions}
        onPredictionSelect={(placeId) => void handlePredictionSelect(placeId)}
        errorMessage={isLatin ? undefined : t('addressPrediction.charactersNotSupported')}
        noPredictionMessage={hasNoResult ? t('addressPrediction.noPrediction') : undefined}
        textInputProps={textInputProps}
      />
    </FormProvider>
  );
}
