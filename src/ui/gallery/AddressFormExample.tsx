/*
 * Shows an address form that is validated by `getAddressSchema`, with its state and its submitted
 * values visible on the page. The text fields come from one list, whose positions also drive the
 * keyboard's "next" key. A submit that passes the schema adds its values to `submitted`, while
 * `FormReading` follows the form through its context and so must stay inside `Form`.
 */
import { useState } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { ScrollView } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { CheckboxField } from '../forms/CheckboxField';
import { Form } from '../forms/Form';
import { TextField } from '../forms/TextField';
import { useTextInputFocusNext } from '../forms/useTextInputFocusNext';
import { getAddressSchema } from '../forms/validationSchemas';
import { Typography } from '../Typography';

/**
 * The order here is both the order on the page and the order of the "next" key. `stateCode` and
 * `address2` can be left out because the schema doesn't require them.
 */
const fields = [
  ['firstName', 'addressController.firstNameInputFieldTitle'],
  ['lastName', 'addressController.lastNameInputFieldTitle'],
  ['address1', 'addressController.addressLine1InputFieldTitle'],
  ['city', 'addressController.cityInputFieldTitle'],
  ['postCode', 'addressController.zipCodeInputFieldTitle'],
  ['countryCode', 'addressController.countryInputFieldTitle'],
  ['phone', 'addressController.phoneInputFieldTitle'],
] as const;

/** Reads the form's state from inside the form, as a part of a screen would. */
function FormReading() {
  // React Hook Form tracks which parts of the state are read, so this component renders again when
  // one of these two changes.
  const { errors, submitCount } = useFormState();
  const city = useWatch({ name: 'city' });
  return (
    <Typography size="sm" testID="reading">
      {`To mend: ${Object.keys(errors).length}. Tries: ${submitCount}. City: ${city ?? ''}`}
    </Typography>
  );
}

/** A complete form with a schema. It shows the submitted values below the fields. */
export function AddressFormExample() {
  const { t } = useTranslation();
  // Keeps every submission, so that the number shown reveals a submit that ran twice.
  const [submitted, setSubmitted] = useState<string[]>([]);
  // Each field registers under its position and asks for the next one. The last field, `phone`,
  // has position 6 and asks for 7, which isn't registered, so nothing happens.
  const { inputRefCallback, focusNextCallback } = useTextInputFocusNext();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ flexGrow: 1 }}>
      <Form
        validationSchema={getAddressSchema(t)}
        submitTitle={t('addShippingAddress.addButtonTitle')}
        submitTestID="submit"
        throttleSubmitAction
        avoidKeyboard
        onSubmit={(values) => setSubmitted((earlier) => [...earlier, JSON.stringify(values)])}
      >
        {fields.map(([name, label], position) => (
          <TextField
            key={name}
            name={name}
            label={t(label)}
            testID={name}
            labelTestID={`${name}Label`}
            returnKeyType="next"
            submitBehavior="submit"
            fieldRefCallback={(input) => inputRefCallback(position, input)}
            onSubmitEditing={() => focusNextCallback(position + 1)}
          />
        ))}
        <CheckboxField name="defaultShipping" label={t('addressController.setAsDefaultAddress')} />
        <FormReading />
        <Typography
          numberOfLines={1}
          testID="submitted"
        >{`${submitted.length} ${submitted.at(-1) ?? ''}`}</Typography>
      </Form>
    </ScrollView>
  );
}
