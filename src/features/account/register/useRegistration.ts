/*
 * Registers a customer over one of two routes, chosen by two feature flags, and ends both in
 * `toLoginData`. On the shop route, `sendChange` gets the mutation together with a login that can
 * look the account up, and the shell may then register the same credentials. On the other route,
 * the shell alone creates the account. Whichever route fails, the caller sees a `RegisterError`.
 */
import { errorSummary } from '../../../base/logs/errorText';
import type { LoginData } from '../../../base/storage/credentials';
import { useLoginMutation, useRegisterMutation } from '../../../data/commerce/operations';
import { EErrorTypes } from '../../../data/errors/errorTypes';
import { serverErrorsOf } from '../../../data/errors/serverErrors';
import { useLanguage } from '../../../i18n/useLanguage';
import { AuthenticationModule } from '../../../session/authenticationModule';
import { sendChange } from '../../../session/sendChange';
import { useAuthentication } from '../../../session/useAuthentication';
import { useCountry } from '../../../state/country';
import { RegisterError } from '../forms/accountErrors';
import { toLoginData } from '../forms/toLoginData';

export type RegisterFormValues = {
  email: string;
  password: string;
  /** The department whose newsletter the customer wants, or "none". */
  gender: string;
};

/**
 * Creates an account at the shop, through the native shell, or both, depending on feature flags. Returns its
 * login data. Throws a `RegisterError`.
 */
export const useRegistration = () => {
  const { isAuthV2Enabled, isAuthMigrationV2Enabled } = useAuthentication();
  const { language } = useLanguage();
  const { country } = useCountry();
  const [login] = useLoginMutation({ fetchPolicy: 'no-cache' });
  const [createAtShop] = useRegisterMutation({ fetchPolicy: 'no-cache' });

  const createAccount = async ({ email, password, gender }: RegisterFormValues) => {
    const { data } = await createAtShop({
      variables: {
        email,
        password,
        confirmPassword: password,
        gender,
        languageCode: language.toUpperCase(),
        countryCode: country,
      },
    });
    // A mutation can resolve without an account in its data. Throwing here keeps an empty value
    // out of `toLoginData`.
    if (!data?.createAccount) throw new Error("Couldn't register");
    return data.createAccount;
  };

  /** If the shop's answer was lost, a login with the password tells whether the account exists. */
  const findAccount = async ({ email, password }: RegisterFormValues) => {
    // Only NOT_FOUND, as the first server error, counts as "no such account". Any other failure is
    // thrown again, so a lookup that itself failed isn't taken as proof that the account is
    // missing.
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
    // The shell gets the credentials only once the shop's account exists, and the login data is
    // returned only after the shell has finished.
    if (isAuthV2Enabled) await AuthenticationModule.register(email, password);
    return toLoginData(account);
  };

  const registerThroughShell = async ({ email, password }: RegisterFormValues) =>
    toLoginData(await AuthenticationModule.register(email, password));

  // With V2 on and the migration off, only the shell registers. With both on, the shop registers
  // first and the shell second. With V2 off, only the shop registers, whatever the migration flag
  // says.
  const isThroughShell = isAuthV2Enabled && !isAuthMigrationV2Enabled;
  return {
    register: (values: RegisterFormValues): Promise<LoginData> =>
      isThroughShell
        ? registerThroughShell(values).catch((error: unknown) => {
            const failure = error instanceof Error ? error.message : errorSummary(error);
            // No server error type is looked up for a failure of the shell, so its message serves
            // as both arguments.
            throw new RegisterError(failure, failure);
          })
        : registerAtShop(values).catch((error: unknown) => {
            // Only the first server error gives the type. Without one, for example after a lost
            // connection, the type is an empty string.
            const { errorType = '' } = serverErrorsOf(error)[0] ?? {};
            throw new RegisterError(errorSummary(error), errorType);
          }),
    /** True if the app renews the session itself, and needs the password for that. */
    needsCredentials: !isThroughShell,
  };
};
