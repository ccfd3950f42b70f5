import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { brotliDecompressSync } from 'node:zlib';

const root = path.join(import.meta.dirname, '..');
const library = path.join(root, 'node_modules', '@sparticuz', 'chromium');

/** The package brings its own libraries and fonts, so the machine needs none. */
const launcher = `#!/bin/sh
here="\${0%/*}"
export LD_LIBRARY_PATH="$here/lib" FONTCONFIG_FILE="$here/fonts.conf" XDG_CACHE_HOME="$here"
exec "$here/chromium" "$@"
`;
const fontSettings = `<?xml version="1.0"?>
<!DOCTYPE fontconfig SYSTEM "fonts.dtd">
<fontconfig>
  <dir prefix="relative">fonts</dir>
  <cachedir prefix="xdg">fontconfig</cachedir>
</fontconfig>
`;

/** Unpacks the browser of the npm package at the first call. */
function unpackChromium() {
  const { version } = JSON.parse(readFileSync(path.join(library, 'package.json'), 'utf8'));
  const folder = path.join(root, '.cache', `chromium-${version}`);
  const launch = path.join(folder, 'launch');
  if (!existsSync(launch)) {
    const read = (file) => brotliDecompressSync(readFileSync(path.join(library, 'bin', file)));
    mkdirSync(folder, { recursive: true });
    for (const archive of ['al2023.tar.br', 'fonts.tar.br']) {
      execFileSync('tar', ['-xf', '-'], { cwd: folder, input: read(archive) });
    }
    writeFileSync(path.join(folder, 'chromium'), read('chromium.br'), { mode: 0o755 });
    writeFileSync(path.join(folder, 'fonts.conf'), fontSettings);
    // Write this file last: if it exists, the browser counts as unpacked.
    writeFileSync(launch, launcher, { mode: 0o755 });
  }
  return launch;
}

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const usualPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

function findInstalled() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const candidates = folders.flatMap((folder) => names.map((name) => path.join(folder, name)));
  const found = [...candidates, ...usualPlaces].find((candidate) => existsSync(candidate));
  if (!found) {
    throw new Error(
      'The browser journeys need Chromium or Chrome on this machine: install one, or name it with CHROMIUM=/path/to/chrome',
    );
  }
  return found;
}

/**
 * The browser for tests and benchmarks. CHROMIUM can name one. Otherwise, Linux x64 uses the npm package's
 * browser, which is the same on all machines and starts faster than a full Chromium. Other systems use an
 * installed browser.
 */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const isServed = process.platform === 'linux' && process.arch === 'x64';
  return isServed ? unpackChromium() : findInstalled();
}
