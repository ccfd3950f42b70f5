import { errorTitle } from '../../../base/logs/errorText';
import type { LoginData } from '../../../base/storage/credentials';
import { useLoginMutation, useRegisterMutation } from '../../../data/commerce/operations';
import { EErrorTypes } from '../../../data/errors/errorTypes';
import { serverErrorsOf } from '../../../data/errors/serverErrors';
import { useLanguage } from '../../../i18n/useLanguage';
import { AuthenticationModule } from '../../../session/authenticationModule';
import { sendChange } from '../../../session/sendChange';
import { useAuthentication } from '../../../session/useAuthentication';
import { useCountry } from '../../../state/country';
import { useCustomer } from '../../../state/customer';
import { RegisterError } from '../forms/accountErrors';
import { toLoginData } from '../forms/toLoginData';

export type RegisterFormValues = {
  email: string;
  password: string;
  /** The department whose news the customer wants by e-mail, or "none". */
  gender: string;
};

/** Creates an account where this build keeps them, and logs the customer in. Fails with a `RegisterError`. */
export const useRegistration = () => {
  const { isAuthV2Enabled, isAuthMigrationV2Enabled } = useAuthentication();
  const { language } = useLanguage();
  const { country } = useCountry();
  const { setLoginData, setUserCredentials } = useCustomer();
  const [login] = useLoginMutation({ fetchPolicy: 'no-cache' });
  const [register] = useRegisterMutation({ fetchPolicy: 'no-cache' });

  const createAccount = async ({ email, password, gender }: RegisterFormValues) => {
    const { data } = await register({
      variables: {
        email,
        password,
        confirmPassword: password,
        gender,
        languageCode: language.toUpperCase(),
        countryCode: country,
      },
    });
    if (!data?.createAccount) throw new Error("Couldn't register");
    return data.createAccount;
  };

  /** A new account opens by its password. */
  const findAccount = async ({ email, password }: RegisterFormValues) => {
    const answer = await login({ variables: { email, password } }).catch((error: unknown) => {
      if (serverErrorsOf(error)[0]?.errorType === EErrorTypes.NOT_FOUND) return undefined;
      throw error;
    });
    return answer?.data?.doLogin ?? undefined;
  };

  const registerAtShop = async (values: RegisterFormValues) => {
    const { email, password } = values;
    const account = await sendChange({
      name: `register ${JSON.stringify(values)}`,
      send: () => createAccount(values),
      lookUp: () => findAccount(values),
    });
    const loginData = toLoginData(account);
    if (isAuthV2Enabled) await AuthenticationModule.register(email, password);
    setLoginData(loginData);
    setUserCredentials({ email, password });
    return loginData;
  };

  const registerThroughShell = async ({ email, password }: RegisterFormValues) => {
    const loginData = toLoginData(await AuthenticationModule.register(email, password));
    setLoginData(loginData);
    return loginData;
  };

  return (values: RegisterFormValues): Promise<LoginData> =>
    isAuthV2Enabled && !isAuthMigrationV2Enabled
      ? registerThroughShell(values).catch((error: unknown) => {
          const failure = error instanceof Error ? error.message : errorTitle(error);
          throw new RegisterError(failure, failure);
        })
      : registerAtShop(values).catch((error: unknown) => {
          const { errorType = '' } = serverErrorsOf(error)[0] ?? {};
          throw new RegisterError(errorTitle(error), errorType);
        });
};
