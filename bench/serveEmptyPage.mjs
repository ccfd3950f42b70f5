import { mkdirSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import path from 'node:path';

import { runExpo } from '../scripts/start.mjs';

const bundle = path.join('dist', 'bench', 'empty.js');

/** Builds the nearly empty page with Metro, like the app, and serves it. */
export async function serveEmptyPage() {
  mkdirSync(path.dirname(bundle), { recursive: true });
  const options = { platform: 'web', dev: 'false', minify: 'true' };
  const files = { 'entry-file': 'bench/emptyPage.tsx', 'bundle-output': bundle };
  const flags = Object.entries({ ...options, ...files }).flatMap(([name, value]) => [
    `--${name}`,
    value,
  ]);
  const code = await runExpo(['export:embed', ...flags]);
  if (code !== 0) process.exit(code);
  const script = readFileSync(bundle);
  const server = createServer(({ url }, response) => {
    const isScript = url === '/empty.js';
    response.setHeader('content-type', isScript ? 'text/javascript' : 'text/html');
    response.end(
      isScript ? script : '<!doctype html><div id="root"></div><script src="/empty.js"></script>',
    );
  });
  await new Promise((resolve) => server.listen(0, resolve));
  return { address: `http://localhost:${server.address().port}`, close: () => server.close() };
}
