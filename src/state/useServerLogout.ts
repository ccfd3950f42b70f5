import { useLogoutMutation } from '../data/commerce/operations';
import { quietly } from '../platform/quietly';
import { AuthenticationModule } from '../session/authenticationModule';
import { useAuthentication } from '../session/useAuthentication';

/** Ends the session there where it began. The customer is logged out already, so a failure is nobody's concern. */
export const useServerLogout = () => {
  const { isAuthV2Enabled, isAuthMigrationV2Enabled } = useAuthentication();
  const [logout] = useLogoutMutation();

  return (token: string): Promise<void> =>
    quietly(async () => {
      if (isAuthV2Enabled && isAuthMigrationV2Enabled) void quietly(AuthenticationModule.logout);
      await (isAuthV2Enabled && !isAuthMigrationV2Enabled
        ? AuthenticationModule.logout()
        : logout({ variables: { token } }));
    });
};
