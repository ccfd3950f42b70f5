import { execFile } from 'node:child_process';
import { rmSync } from 'node:fs';
import { promisify } from 'node:util';

import { servers } from '../phone/servers.mjs';
import { runExpo } from '../scripts/start.mjs';

/** Writes the script of an Android bundle. */
export async function buildForPhone(entry, script) {
  rmSync(`${script}.compiled`, { force: true });
  const options = { platform: 'android', dev: false, 'entry-file': entry, 'bundle-output': script };
  const flags = Object.entries(options).flatMap(([name, value]) => [`--${name}`, String(value)]);
  const code = await runExpo(['export:embed', ...flags], servers);
  if (code !== 0) process.exit(code);
}

/**
 * Makes V8 work like a phone's engine: it interprets bytecode in one thread, and keeps the bytecode of each
 * function.
 */
const engine = ['--jitless', '--single-threaded', '--no-flush-bytecode'];

/** The script time of one start on a phone, in milliseconds. */
export async function startPhone(script, shop, contentId) {
  const program = [...engine, 'bench/playStart.mjs', script, shop, contentId];
  const { stdout } = await promisify(execFile)(process.execPath, program, {
    env: { ...process.env, ...servers },
  });
  return JSON.parse(stdout);
}
