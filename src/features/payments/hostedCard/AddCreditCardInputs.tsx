import { useId } from 'react';
import type { TextInputChangeEvent } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { errorProps } from '../../../ui/forms/errorProps';
import { EAddCreditCardField as Field } from '../../../ui/forms/fieldNames';
import { WebLiveRegion } from '../../../ui/forms/FieldError';
import { FormValidationError } from '../../../ui/forms/FormValidationError';
import { SubmitTextField } from '../../../ui/forms/SubmitTextField';
import { TextField } from '../../../ui/forms/TextField';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';
import { useFormError } from '../../../ui/forms/useFormError';
import { useTextInputFocusNext } from '../../../ui/forms/useTextInputFocusNext';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { appTestIDs } from '../../../ui/testIDs';
import type { AddCreditCardFormValues } from '../addCreditCardFormValues';
import { CreditCardFieldV2 } from './CreditCardFieldV2';

const MONTH = 0;
const YEAR = 1;

const useAddCreditCardInputs = () => {
  const { inputRefCallback, focusNextCallback } = useTextInputFocusNext();
  const { clearErrors } = useEnclosingForm<AddCreditCardFormValues>();
  const { error } = useFormError(Field.EXPIRATION_DATE);
  // An error with a `type` is about the whole date. The fields for month and year show their own errors.
  const dateError = error?.type ? error : undefined;
  const dateMessageID = useId();
  const forgetDateError = () => {
    // Typing validates only the month or the year, so the error of the whole date has to be removed here.
    if (dateError) clearErrors(Field.EXPIRATION_DATE);
  };
  return {
    inputRefCallback,
    dateMessageID,
    dateErrorProps: dateError && errorProps(dateError, dateMessageID),
    handleChangeMonth({ nativeEvent: { text } }: TextInputChangeEvent) {
      forgetDateError();
      if (text.length === 2) focusNextCallback(YEAR);
    },
    handleChangeYear: forgetDateError,
  };
};

type AddCreditCardInputsProps = {
  isAmexSupported: boolean;
  /** Called for a submit from the keyboard, or for one that had to wait until HPCI had read the card. */
  onSubmit: (values: AddCreditCardFormValues) => void;
};

const ids = appTestIDs.Checkout;
const twoDigits = { autoComplete: 'off', inputMode: 'numeric', maxLength: 2 } as const;

/** The fields for a new card. Number and code are typed into the hosted page, the rest into the app. */
export function AddCreditCardInputs({ isAmexSupported, onSubmit }: AddCreditCardInputsProps) {
  const { t } = useTranslation();
  const { inputRefCallback, ...date } = useAddCreditCardInputs();
  return (
    <>
      <TextField
        name={Field.CARD_HOLDER_NAME}
        label={t('addCreditCard.cardHolderNameLabel')}
        placeholder={t('addCreditCard.cardHolderNamePlaceholder')}
        autoFocus
        autoComplete="name"
        textContentType="name"
        importantForAutofill="yes"
        returnKeyType="next"
        testID={ids.paymentCardHolderNameInputBox}
      />
      <CreditCardFieldV2
        name={Field.PAYMENT_METHOD_PARAMS}
        numberLabel={t('addCreditCard.creditCardNumberLabel')}
        cvvLabel={t('addCreditCard.creditCardCVVNumberLabel')}
        isAmexSupported={isAmexSupported}
        onSubmit={onSubmit}
      />
      <GridRow>
        <GridColumn size={4}>
          <TextField
            {...twoDigits}
            {...date.dateErrorProps}
            name={`${Field.EXPIRATION_DATE}.${Field.EXPIRATION_MONTH}`}
            label={t('addCreditCard.expirationDateLabel')}
            placeholder={t('addCreditCard.expirationMonthPlaceholder')}
            fieldRefCallback={(input) => inputRefCallback(MONTH, input)}
            onChange={date.handleChangeMonth}
            testID={ids.paymentCardMonthInputBox}
          />
        </GridColumn>
        <GridColumn size={4}>
          <SubmitTextField
            {...twoDigits}
            {...date.dateErrorProps}
            name={`${Field.EXPIRATION_DATE}.${Field.EXPIRATION_YEAR}`}
            // An empty label, so that this field is level with the month.
            label=" "
            accessibilityLabel={t('addCreditCard.expirationYearLabel')}
            placeholder={t('addCreditCard.expirationYearPlaceholder')}
            fieldRefCallback={(input) => inputRefCallback(YEAR, input)}
            onChange={date.handleChangeYear}
            onSubmit={onSubmit}
            testID={ids.paymentCardYearInputBox}
          />
        </GridColumn>
      </GridRow>
      <WebLiveRegion style={styles.dateError}>
        <FormValidationError
          id={date.dateMessageID}
          name={Field.EXPIRATION_DATE}
          label={t('addCreditCard.expirationDateLabel')}
          displayNestedErrors={false}
          shouldFormatUppercase={false}
        />
      </WebLiveRegion>
    </>
  );
}

// Moves the date's error up, into the empty space below the month and the year.
const styles = createStyles({ dateError: { height: 0, top: '$unit * -5' } });
