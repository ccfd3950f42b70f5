function readPayload(token: string): unknown {
  const payload = token.split('.')[1] ?? '';
  const base64 = payload.replace(/-/g, '+').replace(/_/g, '/');
  // `atob` garbles names with accents, but only the expiry time is needed.
  return JSON.parse(atob(base64.padEnd(Math.ceil(base64.length / 4) * 4, '=')));
}

/**
 * The expiry time of a JSON Web Token, in milliseconds. Null if the token has none. Only the server checks
 * the signature.
 */
export function tokenExpiry(token: string): number | null | 'unreadable' {
  try {
    const payload = readPayload(token);
    return typeof payload === 'object' &&
      payload !== null &&
      'exp' in payload &&
      typeof payload.exp === 'number'
      ? payload.exp * 1000
      : null;
  } catch {
    return 'unreadable';
  }
}
