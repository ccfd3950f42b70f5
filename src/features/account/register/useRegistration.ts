import { useRegisterMutation } from '../../../data/commerce/operations';
import { serverErrorsOf } from '../../../data/errors/serverErrors';
import { useLanguage } from '../../../i18n/useLanguage';
import { AuthenticationModule } from '../../../session/authenticationModule';
import type { LoginData } from '../../../session/credentials';
import { useAuthentication } from '../../../session/useAuthentication';
import { useCountry } from '../../../state/country';
import { useCustomer } from '../../../state/customer';
import { errorTitle } from '../../../telemetry/errorText';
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
  const [register] = useRegisterMutation({ fetchPolicy: 'no-cache' });

  const registerAtShop = async ({ email, password, gender }: RegisterFormValues) => {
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
    const loginData = toLoginData(data.createAccount);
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
