class AccountError extends Error {
  constructor(
    message: string,
    /** In the words of the commerce API; empty when it said nothing. */
    readonly errorType: string,
  ) {
    super(message);
  }
}

export class LoginError extends AccountError {}

export class RegisterError extends AccountError {}
