import { useRef } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

import type { UserCredentials } from '../../../base/storage/credentials';
import { useTranslation } from '../../../i18n/useTranslation';
import { SubmitTextField } from '../../../ui/forms/SubmitTextField';
import { TextField } from '../../../ui/forms/TextField';

type CredentialFieldsProps<Values> = {
  texts: 'loginController' | 'registerController';
  ids: {
    emailLabel: string;
    emailInputbox: string;
    passwordLabel: string;
    passwordInputbox: string;
    showPasswordButton?: string;
    hidePasswordButton?: string;
  };
  /** The initial values of the whole form. When they change, the form is reset to them. */
  resetValues?: UserCredentials;
  passwordContentType?: TextInputProps['textContentType'];
  onSubmit: (values: Values) => void;
};

/** The fields for e-mail and password. They must be inside a form. */
export function CredentialFields<Values extends UserCredentials>({
  texts,
  ids,
  resetValues,
  passwordContentType = 'password',
  onSubmit,
}: CredentialFieldsProps<Values>) {
  const { t } = useTranslation();
  const passwordInput = useRef<TextInput>(null);

  return (
    <>
      <TextField
        name="email"
        label={t(`${texts}.emailInputFieldTitle`)}
        labelTestID={ids.emailLabel}
        placeholder={t(`${texts}.emailInputFieldPlaceHolder`)}
        testID={ids.emailInputbox}
        resetValues={resetValues}
        autoComplete="email"
        keyboardType="email-address"
        textContentType="emailAddress"
        autoCapitalize="none"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordInput.current?.focus()}
      />
      <SubmitTextField
        name="password"
        label={t(`${texts}.passwordInputFieldTitle`)}
        labelTestID={ids.passwordLabel}
        placeholder={t(`${texts}.passwordInputFieldPlaceHolder`)}
        testID={ids.passwordInputbox}
        secureTextEntry
        showPasswordTestID={ids.showPasswordButton}
        hidePasswordTestID={ids.hidePasswordButton}
        autoComplete={texts === 'loginController' ? 'current-password' : 'new-password'}
        textContentType={passwordContentType}
        autoCapitalize="none"
        autoCorrect={false}
        onSubmit={onSubmit}
        fieldRefCallback={(input) => {
          passwordInput.current = input;
        }}
      />
    </>
  );
}
