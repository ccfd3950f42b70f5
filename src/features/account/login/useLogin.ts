import { errorToText } from '../../../base/logs/errorText';
import { ELogsEndpoint, ELogsPath, ELogsPhase } from '../../../base/logs/logNames';
import { logDDError } from '../../../base/logs/logs';
import type { LoginData, UserCredentials } from '../../../base/storage/credentials';
import { useLoginMutation } from '../../../data/commerce/operations';
import { serverErrorsOf } from '../../../data/errors/serverErrors';
import { monitoring } from '../../../platform/monitoring';
import { AuthenticationModule } from '../../../session/authenticationModule';
import { useAuthentication } from '../../../session/useAuthentication';
import { LoginError } from '../forms/accountErrors';
import { toLoginData } from '../forms/toLoginData';

/** In monitoring, "1" is a login through the shop, and "2" a login through the native shell. */
type Version = '1' | '2';

const report = (phase: string, version: Version, error?: unknown) =>
  monitoring.addAction('Authentication_Login', {
    phase,
    version,
    ...(error !== undefined && { error: errorToText(error) }),
  });

const reported = async (version: Version, logIn: () => Promise<LoginData>) => {
  report('start', version);
  try {
    const loginData = await logIn();
    report('end', version);
    return loginData;
  } catch (error) {
    report('endWithError', version, error);
    throw version === '1'
      ? new LoginError('GraphQL error', serverErrorsOf(error)[0]?.errorType ?? '')
      : new LoginError('NotFound', 'NotFound');
  }
};

/**
 * After a login through the native shell, logs in at the shop, too. Returns the shop's token, or `undefined`
 * if this fails.
 */
const findShopToken = async (logInAtShop: () => Promise<LoginData | undefined>) => {
  try {
    const loginData = await logInAtShop();
    if (loginData) return loginData.token;
    logDDError('cant open an do-radavuru session', {
      phase: ELogsPhase.LOGIN,
      path: ELogsPath.DoLogin,
      gqlendpoint: ELogsEndpoint.AG_AP_KORVEL,
      extra: { doLogin: null },
    });
  } catch (error) {
    report('migrationError', '2', error);
  }
  return undefined;
};

/** Logs in at the shop or through the native shell, depending on feature flags. Throws a `LoginError`. */
export const useLogin = () => {
  const { isAuthV2Enabled, isAuthMigrationV2Enabled } = useAuthentication();
  const [login] = useLoginMutation({ fetchPolicy: 'no-cache' });

  const logInAtShop = async (variables: UserCredentials) => {
    const { data } = await login({ variables });
    return data?.doLogin ? toLoginData(data.doLogin) : undefined;
  };

  const loginAtShop = async (credentials: UserCredentials) => {
    const loginData = await logInAtShop(credentials);
    if (!loginData) throw new Error('The login was answered without an account');
    return loginData;
  };

  const loginThroughShell = async (credentials: UserCredentials) => {
    const { email, password } = credentials;
    const loginData = toLoginData(await AuthenticationModule.login(email, password));
    if (!isAuthMigrationV2Enabled) return loginData;
    const token = await findShopToken(() => logInAtShop(credentials));
    return token ? { ...loginData, token } : loginData;
  };

  return (credentials: UserCredentials): Promise<LoginData> =>
    reported(isAuthV2Enabled ? '2' : '1', () =>
      (isAuthV2Enabled ? loginThroughShell : loginAtShop)(credentials),
    );
};
