import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

const SERVERS = ['catalogue', 'commerce'];

const namesOf = (server: string) => {
  const folder = path.join(__dirname, '..', '..', 'src', 'data', server, 'documents');
  return readdirSync(folder).flatMap((file) =>
    [...readFileSync(path.join(folder, file), 'utf8').matchAll(/^(?:query|mutation) (\w+)/gm)].map(
      ([, name = '']) => name,
    ),
  );
};

let known: readonly string[] | undefined;

/**
 * Throws if the app has no such operation. Some names begin with a capital letter and others don't, so the
 * error suggests the right one.
 */
export function checkOperationName(name: string) {
  known ??= SERVERS.flatMap(namesOf);
  if (name === '*' || known.includes(name)) return;
  const meant = known.find((one) => one.toLowerCase() === name.toLowerCase());
  throw new Error(
    `The app sends no "${name}"${meant ? `; it is "${meant}"` : `, but ${known.join(', ')}`}`,
  );
}
