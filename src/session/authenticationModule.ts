import { authenticationBridge } from '../platform/authenticationBridge';

/** The next step of a native password reset. */
enum ResetPasswordStep {
  Done = 'done',
  ConfirmCodeByEmail = 'confirmCodeByEmail',
  ConfirmCodeByPhone = 'confirmCodeByPhone',
  ConfirmCodeBySMS = 'confirmCodeBySMS',
  ConfirmCodeGeneric = 'confirmCodeGeneric',
  NotSupported = 'notSupported',
}

/** Login through the native shell. */
export const AuthenticationModule = {
  login: (email: string, password: string) => authenticationBridge.login(email, password),
  logout: () => authenticationBridge.logout(),
  register: (email: string, password: string) => authenticationBridge.register(email, password),
  /** Null, undefined or an empty text if there is no native session. */
  getSessionToken: () => authenticationBridge.getSessionToken(),
  hasValidSession: () => authenticationBridge.hasValidSession(),
  async resetPassword(email: string): Promise<ResetPasswordStep> {
    const answer = await authenticationBridge.resetPassword(email);
    return (
      Object.values(ResetPasswordStep).find((step) => step === answer) ??
      ResetPasswordStep.NotSupported
    );
  },
  confirmResetPassword: (first: string, second: string, third: string) =>
    authenticationBridge.confirmResetPassword(first, second, third),
};
