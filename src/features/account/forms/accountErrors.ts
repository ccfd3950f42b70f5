class AccountError extends Error {
  constructor(
    message: string,
    /** The commerce API's name for the failure; empty if it gave none. */
    readonly errorType: string,
  ) {
    super(message);
  }
}

export class LoginError extends AccountError {}

export class RegisterError extends AccountError {}
