class AccountError extends Error {
  constructor(
    message: string,
    /** The type of the failure, such as "NotFound"; empty if it isn't known. */
    readonly errorType: string,
  ) {
    super(message);
  }
}

export class LoginError extends AccountError {}

export class RegisterError extends AccountError {}
