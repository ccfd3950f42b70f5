import { createHmac, randomUUID, timingSafeEqual } from 'node:crypto';

/** Signs only tokens of the local shop, so this key needn't be secret. */
const KEY = 'local-shop';
const DAYS = 30;

type SessionClaims = { sub: string; email: string; iat: number; exp: number; jti: string };

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const sign = (text: string) => createHmac('sha256', KEY).update(text).digest();

export function createSessionToken(customerId: number, email: string, now: number) {
  const iat = Math.floor(now / 1000);
  const exp = iat + DAYS * 24 * 60 * 60;
  // `jti` makes each token unique, even if a customer logs in twice within one second.
  const claims: SessionClaims = { sub: String(customerId), email, iat, exp, jti: randomUUID() };
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return {
    token: `${text}.${sign(text).toString('base64url')}`,
    expireAt: new Date(exp * 1000).toISOString(),
  };
}

/** The token's claims, if this shop has signed it. */
export function readSessionToken(token: string): SessionClaims | undefined {
  const [header, claims, signature] = token.split('.');
  if (!header || !claims || !signature) return undefined;
  const given = Buffer.from(signature, 'base64url');
  const expected = sign(`${header}.${claims}`);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  return JSON.parse(Buffer.from(claims, 'base64url').toString('utf8')) as SessionClaims;
}
